more-menu-button-logout = Cerrar sesión
more-menu-label-greting-default = ¡Hola!
more-menu-label-greeting-custom = Hola, { $shortDescription }
more-menu-label-dual-approvals = Aprobaciones dobles
more-menu-label-two-factor-auth = Autenticación de dos factores
more-menu-label-manage-users = Administrar usuarios
more-menu-label-positive-pay = Positive Pay
more-menu-label-forget-device = Olvidar este dispositivo
more-menu-link-legal = Aviso legal
more-menu-label-version = Versión { $semanticVersionNumber }
feed-services-toast-error-dacop-fetch-token = Ocurrió un error al abrir su solicitud

screen-title-legal = Aviso legal
legal-link-terms = Términos del servicio
legal-link-privacy = Política de privacidad
legal-link-rdc-terms = Términos del depósito de cheques con foto
legal-link-esign = Acuerdo de firma electrónica

edit-profile-title = Editar perfil
edit-profile-menu-item-your-info = Sus datos
edit-profile-menu-item-business-info = Datos del negocio
edit-profile-menu-item-membership = Membresía
edit-profile-list-title-username = Usuario
edit-profile-list-title-email = Correo electrónico
edit-profile-list-title-phone = Número de teléfono
edit-profile-list-title-password = Contraseña
edit-profile-list-title-business-address = Dirección del negocio
edit-profile-list-title-residential-address = Dirección residencial
edit-profile-list-title-mailing-address = Dirección postal
edit-profile-button-label-edit = Editar
edit-profile-button-label-verbose-edit = Editar este campo
edit-profile-button-hint-edit = Toque para editar los datos de su perfil
form-profile-address-field-tooltip-disabled-business = Es posible que no tenga permiso para editar la dirección o que no se pueda editar. Comuníquese con un administrador de su negocio o con Soporte.
form-profile-address-field-tooltip-disabled = Comuníquese con Soporte para editar su { $title }.
edit-profile-toast-error-load-business = No se pudo cargar el negocio
edit-profile-error-load-business = No podemos cargar los datos de su negocio. Toque para intentar de nuevo.
edit-profile-label-empty = La lista está vacía
edit-profile-button-label-save = Guardar
edit-profile-button-label-verbose-save = Guardar los cambios
edit-profile-button-hint-save = Toque para guardar los últimos cambios

edit-profile-title-edit-username = Editar usuario
edit-profile-title-edit-email = Editar correo electrónico
edit-profile-title-edit-phone = Editar número de teléfono
edit-profile-input-placeholder-username = Usuario
edit-profile-input-placeholder-email = Correo electrónico
edit-profile-input-placeholder-phone = Número de teléfono
edit-profile-description-edit-email = Le enviaremos un correo para confirmar su nueva dirección de correo electrónico.
edit-profile-error-unchanged = El valor debe ser distinto del actual
edit-profile-toast-success-update-username = Usuario actualizado.
edit-profile-toast-error-update-username = No se pudo actualizar el usuario.
edit-profile-toast-success-update-email = Confirme su nueva dirección de correo electrónico.
edit-profile-toast-error-update-email = No se pudo actualizar el correo electrónico.
edit-profile-toast-unknown-email = No sabemos si su correo electrónico cambió. Si recibe un mensaje nuestro en la nueva dirección, confírmela allí.
edit-profile-toast-success-update-phone = Teléfono actualizado. Si desea usarlo para la autenticación de dos factores, agréguelo a sus dispositivos.
edit-profile-toast-link-add-phone = Agregar este teléfono
edit-profile-toast-error-update-phone = No se pudo actualizar el número de teléfono.

edit-profile-title-edit-password = Editar contraseña
edit-profile-input-placeholder-current = Contraseña actual
edit-profile-input-placeholder-new = Contraseña nueva
edit-profile-input-placeholder-confirm = Confirmar contraseña nueva
edit-profile-error-password-mismatch = Las contraseñas no coinciden.
edit-profile-title-password-requirements = Requisitos de la contraseña
edit-profile-toast-success-update-password = Contraseña actualizada.
edit-profile-toast-unknown-username = No sabemos si su nombre de usuario cambió. Si al iniciar sesión se rechaza el anterior, use el nuevo.
edit-profile-toast-unknown-password = No sabemos si su contraseña cambió. Cierre sesión y, cuando vuelva a iniciarla, pruebe primero la nueva.

edit-profile-title-edit-address = Editar dirección
edit-profile-subtitle-business = Dirección del negocio
edit-profile-subtitle-residential = Dirección residencial
edit-profile-subtitle-mailing = Dirección postal
edit-profile-checkbox-label-edit-address = Igual que la dirección residencial
edit-profile-toast-success-update-addresses = Direcciones actualizadas.
edit-profile-toast-success-update-business-address = Dirección del negocio actualizada.
edit-profile-toast-success-update-residential-address = Dirección residencial actualizada.
edit-profile-toast-success-update-mailing-address = Dirección postal actualizada.
edit-profile-toast-error-update-primary-address = No se pudo actualizar la dirección principal.
edit-profile-toast-error-update-mailing-address = No se pudo actualizar la dirección postal.

edit-profile-list-title-primary-account-number = Número de cuenta principal
edit-profile-list-title-account-number = Número de cuenta
edit-profile-error-load-memberships = No podemos cargar sus membresías. Toque para intentar de nuevo.
edit-profile-button-label-link-account = Vincular otra cuenta
edit-profile-button-label-verbose-link-account = Toque para vincular otra cuenta
edit-profile-button-hint-link-account = Toque para vincular otra cuenta de membresía
edit-profile-title-membership = Membresía
edit-profile-description-membership = Ingrese sus datos y vincularemos su cuenta.
edit-profile-input-placeholder-account = Número de cuenta
edit-profile-input-placeholder-ssn-itin = Número de Seguro Social/ITIN
edit-profile-input-placeholder-dob = Fecha de nacimiento
edit-profile-drawer-button-label-link-account = Vincular cuenta
edit-profile-drawer-button-label-verbose-link-account = Toque para vincular esta cuenta
edit-profile-drawer-button-hint-link-account = Toque para vincular esta cuenta
edit-profile-title-unlink = ¿Desvincular la cuenta?
edit-profile-description-unlink = ¿Seguro que desea desvincular esta cuenta?
edit-profile-button-label-unlink-confirm = Sí, desvincular
edit-profile-button-label-unlink-cancel = Cancelar
edit-profile-button-label-unlink = Desvincular cuenta
edit-profile-button-hint-unlink = Toque para desvincular esta cuenta

alerts-title-alerts = Alertas
alerts-error-load = No sabemos cuáles de sus alertas están activadas. Toque para intentar de nuevo.
alerts-description-enable-push-notifications = Las notificaciones están desactivadas.
alerts-button-allow-push-notifications = Permitir notificaciones
enhanced-alert-section-title-other = OTRAS
enhanced-alert-item-title-custom-alerts = Alertas a su medida
enhanced-alert-item-title-security-alerts = Alertas de seguridad
alerts-tag-on = Activada
alerts-tag-always-on = Siempre activada
screen-title-alerts-menu = Administrar alertas

alerts-delivery-channel-hint = Presione para activar o desactivar: { $channel }
alerts-error-no-channels = Elija una forma de envío; si no, esta alerta no podrá llegarle.
alerts-error-no-accounts = Elija una cuenta; si no, esta alerta no tendrá nada que vigilar.
alerts-account-selector-title = Cuentas
alerts-account-selector-label =
    { $singleAccount ->
        [none]
            { $numAccounts ->
                [0] Ninguna cuenta elegida
                [one] { $numAccounts } cuenta elegida
               *[other] { $numAccounts } cuentas elegidas
            }
       *[other] { $singleAccount }
    }
enhanced-alert-drawer-title-accounts = Cuentas
enhanced-alert-drawer-title-due-date = Recordatorio de vencimiento

alerts-title-security-alerts = Alertas de seguridad
alerts-info-security-alerts = Las alertas de seguridad están siempre activadas y se envían a su correo electrónico. Puede cambiar su correo en <boldify>Perfil.</boldify>
security-alert-password-reset = Cuando se restablezca mi contraseña
security-alert-password-change = Cuando cambie mi contraseña
security-alert-email-change = Cuando cambie mi correo electrónico
security-alert-phone-change = Cuando cambie mi número de teléfono
security-alert-address-change = Cuando cambie mi dirección
security-alert-staff-create-2fa = Cuando el personal genere una autenticación de dos factores de respaldo para mí
security-alert-add-remove-2fa = Cuando agregue o quite un dispositivo de autenticación de dos factores
security-alert-add-external-account = Cuando agregue una cuenta externa
security-alert-enroll-banking = Cuando alguien intente registrarse en la banca digital con los datos de mi cuenta
security-alert-card-travel-notes = Cuando cree un aviso de viaje para una tarjeta vinculada
security-alert-card-limit-increase = Cuando solicite un aumento de límite para una tarjeta vinculada

screen-title-custom-alerts = Alertas a su medida
custom-alerts-label-no-alerts = No ha creado alertas a su medida.
custom-alerts-error-load = No podemos cargar sus alertas. Toque para intentar de nuevo.
custom-alerts-label-invalid-alert = Alerta no válida
custom-alerts-label-any-transaction = cuando haya cualquier movimiento
custom-alerts-label-for-account = { $condition } en mi cuenta { $account }
custom-alerts-label-sentence-push = Avisarme con una notificación { $matches }.
custom-alerts-label-sentence-email = Avisarme por correo electrónico { $matches }.
custom-alerts-label-sentence-sms = Avisarme por SMS { $matches }.
custom-alerts-button-delete = Eliminar
custom-alerts-a11y-label-delete = Eliminar esta alerta
custom-alerts-button-create = Crear alerta
custom-alerts-a11y-label-create = Crear una alerta

custom-alerts-description = Avisarme cuando un movimiento:
custom-alerts-form-title-delivery-method = Forma de envío (elija una)
custom-alerts-form-title-account = Cuenta
custom-alerts-form-label-account = Nombre de la cuenta
custom-alerts-form-title-transaction-amount = Importe del movimiento
custom-alerts-form-label-amount-greater = Importe mayor que
custom-alerts-form-label-amount-lesser = Importe menor que
custom-alerts-form-title-resulting-balance = Saldo resultante
custom-alerts-form-label-balance-greater = Saldo mayor que
custom-alerts-form-label-balance-lesser = Saldo menor que
custom-alerts-form-title-description = Contiene estas palabras clave
custom-alerts-form-placeholder-description = p. ej., Venmo
custom-alerts-form-subtext-description = Separe las palabras clave con comas
