loan-payment-title-loan = Elija el préstamo
loan-payment-details-title = Datos del pago
loan-payment-label-bank-account = Cuenta bancaria
loan-payment-label-debit-card = Tarjeta de débito
loan-payment-label-account = Cuenta
loan-payment-label-minimum = { $amount } (pago mínimo)
loan-payment-hint-memo = Escriba un concepto para esta transferencia
loan-payment-description-card-fee = Al enviar el pago, se cobrará un cargo de { $paymentFee } a su tarjeta de débito.

select-card-label = Tarjeta de débito
select-card-title = Elija una tarjeta de débito
select-card-error = No se pudieron cargar sus tarjetas. Toque para intentar de nuevo.
select-card-button-add = Agregar una tarjeta de débito
add-card-title = Agregar una tarjeta de débito
add-card-toast-success = ¡Tarjeta agregada!
add-card-toast-error = Algo salió mal. Intente de nuevo.
sentence-unable-to-add-a-card-at-this-time = No se puede agregar una tarjeta en este momento

loan-payment-title-type = Tipo de pago
amount-due-option = { $hasDueDate ->
    [0] Importe adeudado ({ $formattedMinimumPayment })
   *[other] Importe adeudado ({ $formattedMinimumPayment } el { $displayDueDate })
  }
loan-amount-option-custom = Otro importe
loan-amount-option-principal = Solo capital
loan-info-button = Más información sobre los tipos de pago
loan-info-title = Tipos de pago del préstamo
amount-due-title = Importe adeudado
amount-due-description = Es el importe que debe actualmente. Si tiene pagos atrasados, cargos o intereses, los incluiremos aquí.
custom-amount-title = Otro importe
custom-amount-description = Puede elegir cuánto desea pagar. Si paga más que el importe adeudado, aplicaremos la diferencia a su saldo de capital.
custom-amount-description-amortized = Puede elegir cuánto desea pagar. Si desea pagar más que el importe adeudado, comuníquese con Soporte para confirmar cómo se aplicará la diferencia.
principal-title = Capital
principal-description = Puede hacer un pago único adicional a su saldo de capital, que no se aplicará a su pago mensual, a los cargos ni a los intereses.
amortized-loan-blurb = Recuerde: un pago al capital no se aplica a su pago mensual del préstamo.
non-amortized-with-min-payment-blurb = { $hasDueDate ->
    [0] Debe { $formattedMinimumPayment } de su pago mensual del préstamo. Un pago al capital no se aplica a ese pago mensual.
   *[other] Debe { $formattedMinimumPayment } de su pago mensual del préstamo, que vence el { $displayDueDate }. Un pago al capital no se aplica a ese pago mensual.
  }

loan-payment-title-review = Revise su pago
loan-payment-title-review-principal = Revise su pago al capital
loan-payment-label-card-fee = Cargo por usar la tarjeta
loan-payment-button = Hacer el pago
loan-payment-error-same-account = Elija otra cuenta
scheduled-or-recurring-payment-button = Hacer el pago
loan-payment-toast-success = Pago enviado
loan-payment-toast-error = No se pudo enviar el pago
loan-payment-scheduled-toast-success = Pago programado
loan-payment-scheduled-toast-error = No se pudo programar el pago
notify-loan-payment-success = Pago programado.
