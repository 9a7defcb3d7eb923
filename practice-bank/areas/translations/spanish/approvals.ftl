dual-approvals-title = Aprobaciones
dual-approvals-title-wires = Aprobaciones dobles
dual-approvals-title-pending = { $count ->
    [0] Aprobaciones pendientes
   *[other] Aprobaciones pendientes ({ $count })
  }
dual-approvals-label-none-pending = No hay aprobaciones pendientes.
dual-approvals-label-no-wires = No hay giros pendientes.
dual-approvals-label-ach-elsewhere = Hay pagos ACH que esperan aprobación. Los encuentra en la banca en línea.
dual-approvals-toast-new = Un colega ha pedido otra aprobación.
dual-approvals-button-show = Mostrar
dual-approvals-title-history = Historial de aprobaciones
dual-approvals-title-history-tab = Historial
dual-approvals-label-no-history = No hay historial de aprobaciones.
dual-approvals-error-load = No podemos cargar sus aprobaciones. Toque para intentar de nuevo.

dual-approval-card-recipient = { $kind } a { $recipientName }
dual-approval-card-date = Fecha
dual-approval-card-one-time-payment = Al aprobarse
dual-approval-card-submitted-by = Enviado por
dual-approval-submitted-by-you = Usted
dual-approval-card-frequency = Frecuencia
dual-approval-label-status-approved = Aprobado
dual-approval-label-status-rejected = Rechazado
dual-approval-label-status-pending = Pendiente
dual-approval-label-status-expired = Vencido
dual-approval-label-status-unknown = Desconocido

dual-approval-button-reject = Rechazar
dual-approval-button-approve = Aprobar
dual-approval-approve-success = Pago aprobado. Se notificó a quien lo envió.
dual-approval-approve-error = No se pudo aprobar el pago.
dual-approval-approve-unknown = Es posible que este pago se haya aprobado. Revise su historial de aprobaciones.
dual-approval-recipient-new = Revise quién recibe este pago e intente de nuevo.
dual-approval-recipient-unlisted = No podemos mostrarle quién recibe este pago. Para aprobarlo de todos modos, intente de nuevo.
dual-approval-reject-success = Pago rechazado. Se notificó a quien lo envió.
dual-approval-reject-error = No se pudo rechazar el pago.
dual-approval-reject-unknown = Es posible que este pago se haya rechazado. Revise su historial de aprobaciones.

dual-approval-drawer-title = Detalles de la operación
dual-approval-drawer-recipient = a { $recipientName }
header-payment-schedule = Calendario de pagos
header-payment-scheduled-date = Fecha programada
header-ends = Termina
dual-approval-drawer-one-time-payment = Pago único que se procesa al aprobarse
schedule-unknown-human-description = Pago recurrente
schedule-once-start-human-description = { $startingOn }
schedule-start-human-description = { $frequency }, desde: { $startingOn }
schedule-ends-until = { $count ->
    [0] { $until }
    [one] Después de 1 vez
   *[other] Después de { $count } veces
  }
ach-details-heading = ACH estándar
ach-details-delivery = Los pagos ACH suelen llegar en 1 a 3 días hábiles.
transaction-detail-transaction-type = Tipo de operación
ach-payment-note-internal = Nota (interna)
ach-submitted-on = Fecha de envío

wire-details-heading = Giro bancario
wire-details-delivery = Los giros bancarios suelen llegar en menos de 24 horas
account-detail-label-wire-details-from = De
account-detail-label-wire-details-to = A
account-detail-label-wire-details-account = Número de cuenta
account-detail-label-wire-details-routing = Número de ruta
account-detail-label-wire-details-type = Tipo
account-detail-label-wire-details-type-transfer = Giro bancario
account-detail-label-wire-details-template = Nombre de la plantilla
account-detail-label-wire-details-wire-reason = Motivo del giro
account-detail-label-wire-details-memo = Concepto
account-detail-label-wire-details-submitted-by = Enviado por
account-detail-label-wire-details-status = Estado

account-detail-title-wire-statuses = Estados de los giros
account-detail-label-wire-status-submitted = Enviado
account-detail-description-wire-status-submitted = El usuario envió el giro
account-detail-label-wire-status-rejected = Rechazado
account-detail-description-wire-status-rejected = Rechazado por el personal
account-detail-label-wire-status-cancelled = Cancelado
account-detail-description-wire-status-cancelled = Rechazado por otro titular
account-detail-label-wire-status-pending-dual-approval = Pendiente de aprobación doble
account-detail-description-wire-status-pending-dual-approval = Otro titular de la cuenta debe aprobar el giro
account-detail-label-wire-status-rejected-approval = Aprobación rechazada
account-detail-description-wire-status-rejected-approval = Se rechazó la aprobación doble del giro
