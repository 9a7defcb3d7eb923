ach-recipient-selection-selector-label = A
ach-recipient-selection-selector-placeholder = Destinatario
ach-recipient-selection-form-add-new-button = Agregar un destinatario
ach-recipient-selection-form-error = Agregue un destinatario para continuar.
ach-recipient-selection-drawer-header = Destinatarios guardados
ach-recipient-selection-search-placeholder = Buscar destinatarios
ach-recipient-selection-list-error = No se pudieron cargar sus destinatarios. Toque para intentar de nuevo.
ach-recipient-selection-list-empty = No se encontraron destinatarios.

new-ach-recipient-drawer-header = Agregar un destinatario
ach-payments-new-recipient-header = Datos del perfil
ach-payments-new-recipient-type-person = Persona
ach-payments-new-recipient-type-business = Empresa
ach-payments-new-recipient-name = Nombre del destinatario
ach-payments-new-recipient-nickname = Apodo (opcional)
ach-payments-new-recipient-internal-only = Solo para uso interno
ach-payments-new-recipient-submit = Crear destinatario

ach-payments-ach-destination-drawer-title-edit = Editar destinatario
ach-payments-ach-destination-drawer-title-default = Agregar datos de pago
ach-payments-ach-destination-needs-details = Agregue los datos de la cuenta para pagos ACH.
ach-payments-ach-destination-title = Datos para ACH
ach-payments-ach-destination-account-number = Número de cuenta
ach-payments-ach-destination-routing-number = Número de ruta
ach-payments-ach-destination-account-type = Tipo de cuenta
ach-payments-ach-destination-account-type-personal-savings = Ahorros personales
ach-payments-ach-destination-account-type-personal-checking = Cuenta corriente personal
ach-payments-ach-destination-account-type-business-savings = Ahorros comerciales
ach-payments-ach-destination-account-type-business-checking = Cuenta corriente comercial
ach-payments-wire-destination-title = Datos para giros
ach-payments-wire-destination-title-optional = Datos para giros (opcional)
ach-payments-wire-destination-account-number = Número de cuenta
ach-payments-wire-destination-account-copy = Número de cuenta copiado.
ach-payments-wire-destination-routing-number = Número de ruta
ach-payments-wire-destination-routing-copy = Número de ruta copiado.
ach-payments-wire-destination-bank-details = Datos del banco
copy-value = Copiar: { $label }
ach-payments-ach-destination-submit = Guardar
ach-payments-ach-destination-saved-meanwhile = Otra persona acaba de guardar la cuenta { $accountNumber } con el número de ruta { $routingNumber }. Guarde para reemplazarla con la suya.
ach-payments-ach-destination-drawer-save-successful = Datos guardados.

manage-recipients-title = Administrar destinatarios
manage-recipients-title-m2m = Miembros
manage-recipients-title-payees = Beneficiarios
manage-recipients-title-wires = Giros
manage-recipients-title-recipients = Destinatarios
manage-recipients-label-nothing = No hay destinatarios guardados para administrar.
manage-recipients-label-none = { $label ->
    [members] No tiene miembros guardados.
    [payees] No tiene beneficiarios guardados.
   *[recipients] No tiene destinatarios guardados.
  }
manage-recipients-error-load = { $label ->
    [members] No se pudieron cargar sus miembros. Toque para intentar de nuevo.
    [payees] No se pudieron cargar sus beneficiarios. Toque para intentar de nuevo.
   *[recipients] No se pudieron cargar sus destinatarios. Toque para intentar de nuevo.
  }
manage-recipients-button-add-payee = Agregar un beneficiario

manage-recipients-hint-details = Ver más información sobre { $label }
manage-recipients-title-details = Datos del destinatario
manage-recipients-title-wire-details = Datos del destinatario de giros
manage-recipients-label-name = Nombre
manage-recipients-label-nickname = Apodo
manage-recipients-label-address = Dirección
manage-recipients-label-routing-number = Número de ruta
manage-recipients-label-account-number = Número de cuenta
manage-recipients-label-account-type = Tipo de cuenta
manage-recipients-button-delete = Eliminar a { $label }
manage-recipients-title-delete = { $kind ->
    [member] ¿Eliminar al miembro?
    [payee] ¿Eliminar al beneficiario?
   *[recipient] ¿Eliminar al destinatario?
  }
manage-recipients-description-delete = { $kind ->
    [member] ¿Seguro que desea eliminar a { $label } de sus miembros?
    [payee] ¿Seguro que desea eliminar a { $label } de sus beneficiarios?
   *[recipient] ¿Seguro que desea eliminar a { $label } de sus destinatarios?
  }
manage-recipients-button-confirm-delete = Sí, eliminar
manage-recipients-button-cancel = Cancelar
