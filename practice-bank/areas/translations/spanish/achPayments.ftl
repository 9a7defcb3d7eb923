ach-recipient-selection-form-header = Elija un destinatario
ach-recipient-selection-form-submit = Continuar

ach-details-screen-title = Destinatario
ach-details-recipient-unknown-institution = Institución desconocida
ach-details-recipient-edit-button = Editar
ach-details-details-header = Datos del pago
ach-details-account-selector = De
ach-details-repeat-payment = Repetir el pago
ach-details-ends = Termina
ach-details-never = Nunca
ach-details-on = En una fecha
ach-details-after = Después de
ach-details-payments-label = pagos
ach-details-total-payments = { $count ->
    [one] pago en total
   *[other] pagos en total
  }
ach-details-continue = Continuar

ach-details-transaction-type-header = Tipo de operación
ach-details-sec-codes-selector-label = Código SEC
ach-details-sec-codes-selector-drawer-title = Código SEC
ach-details-sec-codes-learn-button = Más sobre los tipos de operación
ach-details-sec-codes-learn-drawer-title = Códigos SEC
ach-details-sec-codes-learn-suffix = (pago)
ach-details-learn-more = Más información
ach-details-entry-description = Descripción (opcional)
ach-details-note = Nota (opcional)

ach-payment-review-title = Revise su pago
ach-payment-review-sub-title = Pago ACH estándar
ach-payment-review-sub-title-recipient-to = a
ach-payment-review-payment-schedule-header = Calendario de pagos
ach-payment-review-start-date = Fecha de inicio
ach-payment-review-frequency = Frecuencia
ach-payment-review-end-date = Fecha de fin
ach-payment-review-payments-total = { $count ->
    [one] pago en total
   *[other] pagos en total
  }
ach-payment-review-payment-details-header = Datos del pago
ach-payment-review-from = De
ach-payment-review-memo = Concepto
ach-payment-review-date = Fecha de envío
pending-table-one-time-payment = Al aprobarse
ach-payment-review-transaction-type = Tipo de operación
ach-payment-review-sec-code = Pago { $secCode }
ach-payment-review-entry-desc = Descripción
ach-payment-review-company-name = Nombre de la empresa
ach-payment-review-company-id = ID de la empresa
ach-payment-review-recipient-details-header = Datos del destinatario
ach-payment-review-recipient = Destinatario
ach-payment-review-bank = Banco
ach-payment-review-account = Número de cuenta
ach-payment-review-routing = Número de ruta
ach-payment-review-unknown = Desconocido
ach-payment-review-internal-details-header = Datos internos
ach-payment-review-note = Nota
ach-payment-review-cancel = Cancelar
ach-payment-review-action = Hacer el pago

ach-payment-receipt-title = Comprobante de pago ACH
ach-payment-receipt-delivery = De 1 a 3 días
ach-payment-receipt-cta-button = Hacer otro pago
