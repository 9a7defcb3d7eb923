feed-header-icon-label-logout = Cerrar sesión
feed-header-icon-label-switch = Cambiar de perfil
feed-header-icon-label-chat = Chat
feed-header-icon-label-message-center = Centro de mensajes
feed-header-icon-hint-message-center-threads = Tiene mensajes sin leer
feed-header-icon-hint-message-center-no-threads = Envíe mensajes seguros a nuestro equipo de Soporte
feed-approvals-toast-pending = { $count ->
    [one] Tiene 1 aprobación pendiente.
   *[other] Tiene { $count } aprobaciones pendientes.
  }
feed-approvals-button-review = Revisar ahora

feed-announcement-label-close = Cerrar anuncio
feed-announcement-hint-close = Cierra este anuncio
feed-announcement-label-overflow-more = Más
feed-announcement-label-overflow-less = Menos
feed-greeting-label-name-morning = Buenos días, { $name }
feed-greeting-label-name-afternoon = Buenas tardes, { $name }
feed-greeting-label-name-evening = Buenas noches, { $name }
feed-greeting-label-morning = Buenos días
feed-greeting-label-afternoon = Buenas tardes
feed-greeting-label-evening = Buenas noches
onboarding-card-dismiss-button = Descartar

feed-accounts-title-card-accounts = Cuentas
feed-accounts-title-card-favorite-accounts = Cuentas favoritas
feed-accounts-header-label = Ver todas las cuentas
feed-accounts-header-hint = Muestra todas sus cuentas
feed-accounts-title-empty = No tiene cuentas
feed-accounts-description-empty = Cuando abra una cuenta, aparecerá aquí.
feed-accounts-title-hidden = Todas sus cuentas están ocultas
feed-accounts-description-hidden = Las encuentra al final de la lista de sus cuentas.
feed-accounts-error-message = { $someAccounts ->
    [0] No podemos cargar sus cuentas. Toque para intentar de nuevo.
   *[1] No podemos cargar algunas de sus cuentas. Toque para intentar de nuevo.
  }

feed-transactions-title-card = Actividad reciente
feed-transactions-label-pending = Pendiente
feed-transactions-title-empty = No tiene movimientos
feed-transactions-description-empty = Cuando tenga movimientos recientes, aparecerán aquí.
feed-transactions-error-message = { $someTransactions ->
    [0] No podemos cargar su actividad reciente. Toque para intentar de nuevo.
   *[1] No podemos cargar parte de su actividad reciente. Toque para intentar de nuevo.
  }

feed-verify-title = Verifique su cuenta vinculada
feed-verify-description = Busque dos microdepósitos en su cuenta. Deberían llegar de 1 a 3 días hábiles después de que empezó a vincularla.
feed-verify-input-placeholder-first-amount = Primer importe
feed-verify-input-placeholder-second-amount = Segundo importe
feed-verify-button-verify = Verificar
feed-verify-toast-success = Cuenta externa verificada.
feed-verify-toast-error = No pudimos verificar su cuenta externa. Intente de nuevo.

credit-monitor-header-title = Puntaje de crédito
credit-monitor-alert-error = No pudimos cargar su informe de crédito
credit-monitor-button-try-again = Intentar de nuevo
credit-monitor-try-again-error = No pudimos cargar su informe de crédito. Intente de nuevo más tarde.

feed-promotions-title-offer = Oferta
feed-promotions-label-learn-more = Más información.
feed-promotions-label-offer-card =
    Oferta
    { $promotionText }
feed-promotions-hint-offer-card = Toque para abrir la oferta
feed-promotions-label-marketing-card =
    Promoción
    { $promotionText }
feed-promotions-hint-marketing-card = Toque para abrir la promoción en otra pestaña
feed-promotions-label-marketing-image = Imagen promocional
feed-promotions-hint-marketing-image = Toque para abrir esta imagen promocional en otra pestaña
feed-promotions-toast-error-open = No se pudo abrir la oferta. Lamentamos los inconvenientes.

feed-services-title-refer-member = Recomiende a un miembro
feed-services-title-refer-friend = Recomiende a un amigo
feed-services-description-refer = Reciba recompensas por recomendar a solicitantes aprobados
feed-services-title-insurance = Contrate un seguro
feed-services-description-insurance = Contrate fácilmente un seguro de vivienda o de inquilino con Lemonade
feed-services-title-trends = Análisis financiero
feed-services-description-trends = Vigile sus gastos y fije metas de presupuesto
feed-services-title-billshark = Reduzca sus facturas
feed-services-description-billshark = Use Billshark para reducir sus facturas y ahorrar dinero
feed-services-label-jump-back = Volver al primer servicio
