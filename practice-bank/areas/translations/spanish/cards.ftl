screen-title-cards = Tarjetas
card-controls-hint-card-row = Toque para ver los detalles de esta tarjeta
card-controls-empty = Por ahora no tiene tarjetas que pueda administrar en la banca móvil.
card-controls-error-not-found = No se encontró la tarjeta
card-controls-button-reload = Intentar de nuevo

cards-title-loading = Cargando sus tarjetas
cards-description-loading = Espere mientras buscamos sus tarjetas
cards-label-frozen = Bloqueada
cards-label-freeze = Bloquear tarjeta
cards-hint-freeze = Mientras esté bloqueada, no podrá usar su tarjeta para nuevas compras ni transacciones.

card-locked = Bloqueada
card-controls-label-reveal = Mostrar los datos de la tarjeta
card-controls-label-hide = Ocultar los datos de la tarjeta
card-controls-prompt-message-face-id = Escanee su rostro para ver los datos de la tarjeta
card-controls-prompt-message-fingerprint = Escanee su huella digital para ver los datos de la tarjeta
card-controls-error-reveal = No pudimos mostrar los datos de su tarjeta. Intente de nuevo.
card-controls-label-card-number = Número de tarjeta
card-controls-hint-copy-number = Copia el número
card-controls-toast-success-copy-number = Número de tarjeta copiado.
card-controls-label-expiration = Vencimiento

card-feature-freeze = Bloquear tarjeta
card-feature-freeze-description = Impida su uso al instante
card-controls-label-lock = Bloquear esta tarjeta
card-controls-label-verbose-lock = Toque para bloquear esta tarjeta
card-feature-unfreeze = Desbloquear tarjeta
card-feature-unfreeze-description = Permita su uso al instante
card-controls-label-verbose-unlock = Toque para desbloquear esta tarjeta
card-feature-replace = Reemplazar tarjeta
card-feature-replace-description = Perdida, robada, dañada o no recibida
card-controls-toast-error-replace-card = Su nueva tarjeta ya está en camino. Espere 7 días a que llegue antes de comunicarse con Soporte.
card-controls-label-feature-row-travel-note = Crear aviso de viaje
card-controls-description-feature-row-travel-note = Cuéntenos sus planes de viaje
card-controls-label-feature-row-limit-increase = Aumentar límite
card-controls-description-feature-row-limit-increase = Solicite un aumento temporal
card-controls-callout-title = Billeteras digitales
card-controls-callout-description = Agregue su tarjeta a su billetera digital y úsela cuando quiera en tiendas o aplicaciones.
card-controls-shipping-title = Tarjeta pedida
card-controls-shipping-description = Su nueva tarjeta llegará en un plazo de 5 a 7 días hábiles.
card-controls-damaged-alert-description = Usted marcó esta tarjeta como dañada. Comuníquese con Soporte para cancelarla cuando llegue la nueva.

card-controls-button-add-to-wallet = Agregar a Wallet
push-provisioning-api-error-toast = No se pudo agregar la tarjeta a la billetera digital. Intente de nuevo más tarde.

screen-title-replace-card = Reemplazar una tarjeta
replace-card-description = Cuéntenos qué pasó.
replace-card-reason-lost = Perdí mi tarjeta
replace-card-reason-lost-description = Para protegerlo, cancelaremos de inmediato su tarjeta perdida y emitiremos una nueva con otro número.
replace-card-reason-stolen = Me robaron la tarjeta
replace-card-reason-stolen-description = Para protegerlo, cancelaremos de inmediato su tarjeta robada y emitiremos una nueva con otro número.
replace-card-reason-damaged = Mi tarjeta está dañada
replace-card-reason-damaged-description = Emitiremos una nueva. Mientras tanto, su tarjeta actual seguirá activa. Comuníquese con Soporte para cancelarla cuando llegue la nueva.
replace-card-reason-never-received = Nunca recibí mi tarjeta
replace-card-reason-never-received-description = Para protegerlo, cancelaremos de inmediato su tarjeta perdida y emitiremos una nueva con otro número.
continue = Continuar

screen-title-replace-card-confirm = Confirme los datos
replace-card-confirmation = Enviaremos su nueva tarjeta a la dirección que tenemos registrada. Se enviará un correo de confirmación a { $email }.
replace-card-title-card = Datos de la tarjeta
replace-card-label-card = Tarjeta
replace-card-label-reason = Motivo
replace-card-label-reason-lost = Perdida
replace-card-label-reason-stolen = Robada
replace-card-label-reason-damaged = Dañada
replace-card-label-reason-never-received = No recibida
replace-card-title-shipping = Datos del envío
replace-card-label-address = Dirección postal
card-controls-shipping-address-tooltip = Comuníquese con Soporte si esta dirección es incorrecta.
replace-card-label-shipping-method = Método de envío
card-controls-shipping-method =
    Entrega estándar
    De 5 a 7 días hábiles
    Sin cargo
submit = Enviar

screen-title-replace-card-wallet = ¡Buenas noticias!
replace-card-wallet-description = Puede seguir usando esta tarjeta con su billetera digital, en tiendas y en línea, como forma segura de pagar incluso antes de que llegue la nueva.
replace-card-wallet-description-continued = Su billetera digital se actualizará sola con el nuevo número de tarjeta.
not-now = Ahora no

card-controls-title-travel-notice = Aviso de viaje
card-controls-error-get-travel-notice = No podemos cargar su aviso de viaje. Toque para intentar de nuevo.
card-controls-description-add-travel-notice = Evite interrupciones en sus compras cuando use su tarjeta lejos de casa. Solo díganos las fechas y los destinos del viaje.
card-controls-section-title-travel-note-destinations = Destinos
card-controls-placeholder-travel-note-destinations = País
card-controls-section-title-travel-note-dates = Fechas
card-controls-placeholder-travel-note-start-date = Fecha de inicio
card-controls-placeholder-travel-note-end-date = Fecha de fin
card-controls-button-travel-note-submit = Enviar
card-controls-label-verbose-travel-note-submit = Enviar el aviso de viaje
card-controls-hint-travel-note-submit = Toque este botón para enviar este aviso de viaje
card-controls-drawer-title-country-picker = Destino
card-controls-drawer-multiselect-placeholder-country-picker = Elija países
card-controls-section-header-country-picker = Sección { $letter }
card-controls-section-hint-country-picker = Esta es una sección del alfabeto
card-controls-hint-travel-note-country-option = Toque para elegir o quitar { $countryLabel }
card-controls-drawer-button-label-country-picker = Listo

card-controls-title-edit-travel-notice = Aviso de viaje
card-controls-description-edit-travel-notice = Tiene un aviso de viaje activo. Para hacer cambios, comuníquese con Soporte.
card-controls-button-delete-travel-notice = Eliminar
card-controls-title-delete-travel-note = Eliminar aviso de viaje
card-controls-description-delete-travel-note = ¿Seguro que desea eliminar su aviso de viaje ({ $travelNoteDateRange })?

card-controls-title-limit-increase = Aumento de límite
card-controls-description-update-card-limits = Solicite un aumento de límite por hoy. El límite se restablecerá automáticamente al final del día.
card-controls-input-label-spending-limit = Límite de compras (diario)
card-controls-input-label-atm-withdrawal-limit = Límite de retiro en cajeros (diario)
card-controls-disclaimer-increase-card-limits-past-maximum-atm-and-pos = Comuníquese con Soporte para solicitar un límite de compras de más de ${ NUMBER($pos, useGrouping: 0) } o un límite de retiro en cajeros de más de ${ NUMBER($atm, useGrouping: 0) }.
card-controls-disclaimer-increase-card-limits-past-maximum-atm = Comuníquese con Soporte para solicitar un límite de retiro en cajeros de más de ${ NUMBER($atm, useGrouping: 0) }.
card-controls-disclaimer-increase-card-limits-past-maximum-pos = Comuníquese con Soporte para solicitar un límite de compras de más de ${ NUMBER($pos, useGrouping: 0) }.
card-controls-button-limit-increase-submit = Enviar
card-controls-error-limits-unknown = No pudimos cargar los límites de esta tarjeta.
card-controls-alert-label-cannot-update-limits = Sus límites no se pueden cambiar en este momento. Comuníquese con Soporte para obtener más información.
card-controls-alert-label-all-limits-increased = Sus límites aumentaron. Se restablecerán al final del día.
card-controls-alert-label-spending-limit-increased = Su límite de compras aumentó. Se restablecerá al final del día.
card-controls-alert-label-atm-withdrawal-limit-increased = Su límite de retiro en cajeros aumentó. Se restablecerá al final del día.

feed-subscriptions-title = Cargos recurrentes
feed-subscriptions-description = Vea y administre las suscripciones de todas sus tarjetas.
card-subscriptions-screen-title = Cargos recurrentes de la tarjeta
card-subscriptions-title-select-card = Elija una tarjeta
card-subscriptions-label-card = Tarjeta
card-subscriptions-error-message = No podemos cargar sus cargos recurrentes. Toque para intentar de nuevo.
card-subscriptions-empty = Esta tarjeta no tiene cargos recurrentes.
card-subscriptions-chart-title-month = { $month } de { $year }
card-subscriptions-chart-label-previous = Mes anterior
card-subscriptions-chart-hint-previous = Vuelve al mes anterior
card-subscriptions-chart-label-next = Mes siguiente
card-subscriptions-chart-hint-next = Pasa al mes siguiente
card-subscriptions-chart-label-year = en los últimos 12 meses
card-subscriptions-chart-label-this-month = (Este mes)

card-subscriptions-title-cancel = Cancelar la suscripción
card-subscriptions-description-cancel = Ahorrará ${ $savings } al año si cancela su suscripción a { $merchantName }.
card-subscriptions-title-history = Historial de pagos
