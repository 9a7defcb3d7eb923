rdc-title-terms = Depósito de cheques con foto
rdc-title-prepare = Prepare el cheque
rdc-title-eligible = Asegúrese de que el cheque se pueda depositar
rdc-description-limits = Sus límites de depósito son:
rdc-error-limits = No podemos cargar sus límites de depósito. Toque para intentar de nuevo.
rdc-error-some-limits = No podemos cargar todos sus límites de depósito. Toque para intentar de nuevo.
rdc-description-above-limits = Si con este cheque supera el límite, le recomendamos comunicarse antes con Soporte.
rdc-disclosure-terms =
    Al tocar «Entendido», acepta los términos adicionales del [depósito de cheques con foto.]({ $termsUrl })
rdc-disclosure-terms-without-link =
    Al tocar «Entendido», acepta los términos adicionales del depósito de cheques con foto.
rdc-button-accept-terms = Entendido

rdc-title = Depositar cheque
rdc-button-info = Más información
rdc-hint-info = Información adicional sobre los depósitos de cheques
rdc-title-instructions = Instrucciones
rdc-button-history = Ver historial
rdc-label-front = Frente
rdc-label-back = Reverso
rdc-label-photo-front = Frente del cheque
rdc-label-photo-back = Reverso del cheque
rdc-button-scan-front = Fotografiar el frente del cheque
rdc-button-scan-back = Fotografiar el reverso del cheque
rdc-button-edit-front = Cambiar la foto del frente del cheque
rdc-button-edit-back = Cambiar la foto del reverso del cheque
rdc-title-photo-options = Más opciones
rdc-button-retake-photo = Volver a tomar la foto
rdc-button-enlarge-photo = Ver más grande
rdc-button-delete-photo = Eliminar la foto
rdc-error-photos = Fotografíe ambos lados
rdc-toast-error-no-camera = Con esta versión de la aplicación no se pueden fotografiar cheques.
rdc-toast-error-camera = No se pudo abrir la cámara. Intente de nuevo.
rdc-label-amount = Importe
rdc-button-amount = Escribir importe
form-rdc-submit = Depositar
rdc-button-confirm = Confirmar
rdc-toast-error-incomplete = Revise que haya completado toda la información para continuar.

rdc-receipt-label-sending = Enviando
rdc-toast-success = Cheque depositado
rdc-toast-error = Se produjo un error al depositar este cheque.
rdc-toast-unknown =
    Es posible que el depósito que intentó hacer ya se haya registrado. Revise su historial de depósitos antes de intentarlo de nuevo.
rdc-toast-known =
    Ya tenemos este cheque de un intento anterior. Ingrese el importe y la cuenta de entonces para saber qué pasó. Si en una hora su historial de depósitos no muestra el cheque, fotografíelo de nuevo.
rdc-receipt-title = Comprobante de depósito
rdc-receipt-label-account = Depositar en
rdc-receipt-label-availability = Disponibilidad prevista
rdc-receipt-label-day = { DATETIME($date, day: "numeric", month: "long") }
rdc-receipt-disclosure =
    Los fondos que se depositan antes de las 9 p. m., hora del Este, suelen estar disponibles para retirarse el siguiente día hábil.

    Conserve el cheque físico durante 60 días.
rdc-receipt-button-done = Listo
rdc-receipt-button-another = Hacer otro depósito

deposits-title-empty = No hay depósitos en su historial
deposits-error-message = No podemos cargar sus depósitos. Toque para intentar de nuevo.
deposits-error-latest = No podemos cargar sus depósitos más recientes. Toque para intentar de nuevo.
deposits-description-empty = Cuando haga un depósito móvil, aparecerá aquí
deposits-label-submitted-at = Enviado: { $time }
deposits-label-state-funds-held = Fondos retenidos
deposits-label-state-posted = Registrado
deposits-label-state-returned-unpaid = Devuelto sin pagar
deposits-label-submitted = Enviado
deposits-label-updated = Última actualización
deposits-label-status = Estado
deposits-label-loading-photo = Cargando
deposits-error-photos = No podemos cargar las fotos de su cheque. Toque para intentar de nuevo.
deposits-label-no-photo = No tenemos ninguna foto de este lado.
