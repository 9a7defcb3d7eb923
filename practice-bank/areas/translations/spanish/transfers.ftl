heading-how-send-money = ¿Cómo desea enviar dinero?
transfer-menu-hint-choose = Elija un tipo de transferencia
transfer-menu-title-transfers = Transferencia
transfer-menu-description-transfers = Transfiera fondos entre sus cuentas internas o externas
transfer-menu-title-m2m = De miembro a miembro
transfer-menu-description-m2m = Envíe dinero a otro miembro con su número de cuenta
transfer-menu-title-billpay = Pago de facturas
transfer-menu-description-billpay = Pague una factura en línea o programe pagos futuros
transfer-menu-title-wires = Giro bancario
transfer-menu-description-wires = Envíe fondos a una persona o empresa
transfer-menu-title-zelle = Zelle
transfer-menu-description-zelle = Envíe dinero a destinatarios en otras instituciones financieras
transfer-menu-title-loan-optionality = Préstamo
transfer-menu-description-loan-optionality = Pague su préstamo o haga un pago único al capital
transfer-menu-title-loan-by-card = Préstamo
transfer-menu-description-loan-by-card = Pague su préstamo con una cuenta bancaria o tarjeta de débito
transfer-menu-title-ach-payments = Pago ACH
transfer-menu-description-ach-payments = Envíe un pago ACH estándar a un destinatario
transfer-menu-toast-not-eligible = Ninguna de sus cuentas admite esta opción: { $title }.
bill-pay-toast-error-options = Se produjo un error. Intente de nuevo en un momento.

transfer-title = ¿Cuánto desea transferir?
transfer-title-send = ¿Cuánto desea enviar?
transfer-form-label-from = De
transfer-form-label-to = A
transfer-form-label-date = Fecha
transfer-form-label-date-recurring = Fecha de inicio
transfer-form-label-memo = Concepto
transfer-input-placeholder-from = Cuenta
transfer-input-placeholder-to = Cuenta
transfer-input-placeholder-memo = Opcional
transfer-button-review = Revisar
transfer-toast-error-incomplete-information = Revise que haya ingresado toda la información para continuar.
sentence-choose-an-account = Elija una cuenta

transfer-label-disclosure-limits = Ver sus límites y avisos de transferencias
transfer-label-disclosure-limits-with-wire = Ver sus límites y avisos de giros bancarios
ach-details-limits-button = Ver sus límites y avisos de pagos ACH
transfer-title-limits-and-disclosures = Límites y avisos
transfer-error-limits = No podemos cargar sus límites. Toque para intentar de nuevo.
transfer-subheading-limits = Límites
transfer-subheading-disclosures = Avisos
transfer-description-limit-wire = Puede enviar desde su cuenta de { $shortName } los siguientes importes por giro bancario:
transfer-description-limit-from = Puede transferir desde su cuenta de { $shortName } los siguientes importes:
transfer-description-limit-to = Puede transferir a su cuenta de { $shortName } los siguientes importes:
transfer-description-limit-external = Cuando transfiere fondos de una cuenta externa a su cuenta de { $shortName }, puede usar de inmediato hasta:
limit-fednow-send-details = Puede enviar desde su cuenta de { $shortName } los siguientes importes por transferencia instantánea.
transfer-label-limit = { $multipleDays ->
    [0] • { $amount } por día hábil
   *[other] • { $amount } cada { $period } días
  }
transfer-label-limit-remaining = { $multipleDays ->
    [0] • { $amount } por día hábil (quedan { $available })
   *[other] • { $amount } cada { $period } días (quedan { $available })
  }
deposit-insurance-label-logo = Asegurado por la NCUA

header-transfer-details = Datos de la transferencia
label-accounts = Cuentas
label-transfer-continue = Continuar
transfers-error-nsf-limits = La transferencia supera su saldo disponible o el límite que le queda.
header-delivery-speed = Velocidad de entrega
label-delivery-speed = Velocidad de entrega
label-instant-speed = Llega al instante
label-new = Nuevo
label-no-fee = Sin cargo
label-fee-amount = Cargo de { $amount }
label-ach-speed = Llega en 1 a 3 días hábiles
label-view-pricing-and-fees = Ver precios y cargos
header-transfers-pricing-and-fees = Precios y cargos
header-transfers-disclosures-instant = Envío instantáneo
header-transfers-disclosures-ach = ACH
no-fee-disclosure = Sin cargo.
fixed-fee-disclosure = Cargo fijo de { $amount } por transferencia instantánea.
percent-fee-disclosure = Cargo del { $percent } % del importe de la transferencia, con un mínimo de { $minFee } y un máximo de { $maxFee }.
header-transfer-additional-details = Datos adicionales
label-memo-optional = Concepto (opcional)
tooltip-transfers-memo-included = Esta información se incluirá en la transferencia

header-review-your-transfer = Revise su transferencia
transfer-instant-transfer = Transferencia instantánea
transfer-ach-transfer = Transferencia ACH estándar
label-to-account = A { $account }
header-transfer-details-caps = DATOS DE LA TRANSFERENCIA
label-instant = Al instante
label-ach-speed-short = 1 a 3 días hábiles
label-fee = Cargo
label-memo = Concepto
transfer-label-frequency = Frecuencia
label-send-money = Enviar dinero
transfer-label-cancel = Cancelar
header-transfer-receipt = Comprobante de transferencia
header-transfer-under-way = Transferencia en curso
header-transfer-rejected = Transferencia rechazada
label-deposit-to = Depositar en
label-transfer-under-way = En curso
label-transfer-rejected = Rechazada
label-payment-id = ID de pago
label-make-another-transfer = Hacer otra transferencia

transfer-title-review = Revise su transferencia
transfer-button-send-money = Enviar dinero
transfer-label-sending = Enviando
transfer-description-duplicate = ¿Seguro que desea enviarlo? Ya programó este pago.
transfer-description-unexplained = Revise todo una vez más antes de confirmar.
transfer-toast-error = No se pudo enviar la transferencia
transfer-toast-error-unexplained = Se produjo un error al enviar esta transferencia
transfer-scheduled-toast-error = No se pudo programar la transferencia

bill-pay-title-review = Revise su pago
bill-pay-description-review = Después de hacer el pago, su beneficiario recibirá un cheque por el importe de la factura o un pago electrónico, según su preferencia.
bill-pay-button-send = Enviar pago
bill-pay-toast-success = Pago programado
bill-pay-toast-error = No se pudo programar el pago

wire-review-title = Revise su giro
wire-review-description-approval = Por seguridad, su giro bancario se enviará a su administrador para que lo apruebe.
wire-review-title-wire = Datos del giro
wire-review-label-fee = Cargo por el giro
wire-review-label-reason = Motivo del giro
wire-review-title-recipient = Datos del destinatario
wire-review-label-name = Nombre
wire-review-label-address = Dirección
wire-review-label-routing-number = Número de ruta
wire-review-label-account-number = Número de cuenta
wire-review-disclosure-send = Al tocar "Enviar giro", usted reconoce que acepta los términos del [acuerdo de transferencia electrónica de fondos.]({ $termsUrl })
wire-review-disclosure-submit = Al enviar, usted reconoce que acepta los términos del [acuerdo de transferencia electrónica de fondos.]({ $termsUrl })
wire-review-button-send = Enviar giro
wire-review-button-submit = Enviar para aprobación
wire-review-toast-success-send = Giro enviado
wire-review-toast-error-send = No se pudo enviar el giro
wire-review-toast-success-submit = Giro enviado para aprobación
wire-review-toast-error-submit = No se pudo enviar el giro para aprobación.
wire-review-toast-error-approver = Su solicitud no se puede aprobar hasta que otro usuario tenga permiso para aprobar.
