loader-description-working = Un momento, seguimos trabajando...
loader-description-waiting = Esto tarda más de lo habitual, espere por favor...

edit-transfer-toast-changed = Esta transferencia se realizó o cambió entretanto. Revísela de nuevo.
edit-transfer-toast-over = Esta transferencia se realizó o se eliminó entretanto.
edit-transfer-toast-success-delete-transfer = Transferencia eliminada.
edit-transfer-toast-error-delete-transfer = No se pudo eliminar la transferencia. Intente de nuevo.
edit-transfer-toast-unknown-delete-transfer = Es posible que su transferencia se haya eliminado. Revise sus transferencias programadas.
edit-transfer-toast-success-update-transfer = Transferencia actualizada.
edit-transfer-toast-error-update-transfer = No se pudo actualizar la transferencia. Intente de nuevo.
edit-transfer-toast-unknown-update-transfer = Es posible que su transferencia se haya actualizado. Revise sus transferencias programadas.
scheduled-ach-delete-toast-success = Pago eliminado.
scheduled-ach-delete-toast-error = No se pudo eliminar el pago. Intente de nuevo.
scheduled-ach-delete-toast-unknown = Es posible que su pago se haya eliminado. Revise sus pagos programados.
scheduled-ach-toast-changed = Este pago se realizó o cambió entretanto. Revíselo de nuevo.
scheduled-ach-toast-over = Este pago se realizó o se eliminó entretanto.

bill-pay-toast-success-remove-payee = Beneficiario quitado.
bill-pay-toast-error-remove-payee = No se pudo quitar al beneficiario. Intente de nuevo.
scheduled-bill-pay-toast-success-delete = Pago de factura programado eliminado
scheduled-bill-pay-toast-error-delete = No se pudo eliminar el pago de factura programado
scheduled-bill-pay-toast-unknown-delete = Es posible que su pago de factura se haya eliminado. Revise sus pagos programados.
scheduled-bill-pay-toast-changed = Este pago de factura se realizó o cambió entretanto. Revíselo de nuevo.
scheduled-bill-pay-toast-over = Este pago de factura se realizó o se eliminó entretanto.
notify-delete-member-success = Miembro quitado.
notify-delete-member-failure = No se pudo quitar al miembro. Intente de nuevo.
stop-payments-toast-error-load = No se pudieron cargar las suspensiones de pago

card-controls-toast-success-create-travel-notice = Aviso de viaje registrado.
card-controls-toast-error-create-travel-notice = No pudimos agregar el aviso de viaje. Intente de nuevo.
card-controls-toast-success-delete-travel-notice = Aviso de viaje eliminado.
card-controls-toast-error-delete-travel-notice = No pudimos eliminar el aviso de viaje. Intente de nuevo.
card-name-debit = Tarjeta de débito
card-name-credit = Tarjeta de crédito
toast-cards-error-update = Hubo un problema al actualizar su tarjeta.
toast-cards-success-update = Tarjeta pedida.

edit-profile-toast-error-update-organization-address = No se pudo actualizar la dirección del negocio.
edit-profile-toast-error-memberships = No se pudieron cargar las membresías.
edit-profile-toast-success-unlink-account = Cuenta desvinculada.
edit-user-toast-success-deactivate = Usuario desactivado
edit-user-toast-error-deactivate = No se pudo desactivar al usuario
mfa-devices-toast-success-remove = Dispositivo quitado.
mfa-devices-toast-error-remove = No se pudo quitar este dispositivo. Intente de nuevo.
mfa-devices-toast-success-add = Teléfono agregado.
mfa-devices-toast-error-confirm = Ocurrió un error inesperado al confirmar este dispositivo. Intente de nuevo.

messages-error-send = No se pudo enviar el mensaje. Intente de nuevo.
messages-error-fetch = Lo sentimos, hubo un error al cargar sus mensajes.
