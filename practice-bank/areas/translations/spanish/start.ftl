heading-welcome = ¡Hola!
heading-welcome-back = ¡Hola de nuevo!
disclaimer-regulator-bank = Miembro de la FDIC
disclaimer-regulator-cu = Asegurada por la NCUA
disclaimer-equal-housing-lender = Igualdad en la vivienda
fdic-banner-logo-text = Asegurado por la FDIC: respaldado por la plena fe y crédito del Gobierno de los Estados Unidos
general-form-must-be-filled-error = Este campo es obligatorio

introduction-slide-1-title = Su banco en un instante
introduction-slide-1-text = Vea todas sus finanzas de un vistazo.
introduction-slide-2-title = Póngase en forma financiera
introduction-slide-2-text = Mejore su salud financiera con consejos y ahorros pensados para usted.
introduction-slide-3-title = Movimientos transparentes
introduction-slide-3-text = Siga sus compras, compare sus facturas de cada mes y entienda mejor su dinero.
introduction-screen-skip-button = Omitir
introduction-screen-next-button = Siguiente
introduction-screen-done-button = Comenzar

terms-of-service-label-screen = Pantalla de términos y condiciones
terms-of-service-hint-screen = Revise y acepte en esta página los avisos actualizados de { $institutionLongName }
terms-of-service-label-institution = su institución
terms-of-service-title = Revise los avisos actualizados
terms-of-service-description = Antes de continuar, debe revisar y aceptar los avisos actualizados que se publican aquí:
terms-of-service-esign-link = Aviso sobre firmas electrónicas
terms-of-service-esign-verbose-link = Revisar el aviso más reciente sobre firmas electrónicas
terms-of-service-terms-link = Términos del servicio
terms-of-service-terms-verbose-link = Revisar los términos del servicio más recientes
terms-of-service-privacy-link = Política de privacidad
terms-of-service-privacy-verbose-link = Revisar la política de privacidad más reciente
terms-of-service-acknowledgement = Al marcar esta casilla, confirma que ha leído y acepta los avisos anteriores.
terms-of-service-error-acknowledgement = Obligatorio
terms-of-service-button-label = Aceptar
terms-of-service-button-verbose-label = Aceptar los avisos actualizados
terms-of-service-button-hint = Presione este botón para aceptar los avisos actualizados.
terms-of-service-network-error = Se produjo un error de red. Inténtelo de nuevo más tarde.

app-loading-toast-error = Parece que no tiene conexión. Revise su conexión a internet e intente de nuevo.

app-version-toast-deprecated = Esta versión de la aplicación se retirará pronto. Actualice la aplicación en { $store }.
force-upgrade-title = Actualización disponible
force-upgrade-description = Actualice la aplicación a la versión más reciente.
force-upgrade-button-update = Actualizar ahora
force-upgrade-toast-error = No se pudo abrir la aplicación externa.

app-rating-description = ¿Nos ayuda a mejorar calificando esta aplicación?
app-rating-button-agree = ¡Claro!
app-rating-button-decline = Ahora no
app-rating-toast-error = Lo sentimos, en este momento no podemos abrir la calificación de la aplicación.
