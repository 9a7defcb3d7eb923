/** The application's texts from its start to the sign-in and the way out again. All others stay English. */
export const SPANISH_TEXTS = `
### Inicio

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
introduction-screen-done-button = Comenzar

terms-of-service-title = Revise los avisos actualizados
terms-of-service-description = Antes de continuar, debe revisar y aceptar los avisos actualizados que se publican aquí:
terms-of-service-esign-link = Aviso sobre firmas electrónicas
terms-of-service-terms-link = Términos del servicio
terms-of-service-privacy-link = Política de privacidad
terms-of-service-acknowledgement = Al marcar esta casilla, confirma que ha leído y acepta los avisos anteriores.
terms-of-service-button-label = Aceptar
terms-of-service-network-error = Se produjo un error de red. Inténtelo de nuevo más tarde.

### Iniciar sesión

login-input-placeholder-username = Usuario
login-input-placeholder-email = Correo electrónico
login-input-label-verbose-clear-username = Borrar el usuario
login-input-placeholder-password = Contraseña
login-button-cta = Iniciar sesión
login-button-forgot-username-or-password = ¿Olvidó su usuario o contraseña?
login-button-forgot-password = ¿Olvidó su contraseña?
login-button-enroll = ¿Necesita registrarse?
login-link-contact = CONTACTO
login-link-locate = SUCURSALES
login-link-legal = AVISO LEGAL
login-toast-error-link = No se pudo abrir el enlace
login-title-reset-password = ¿Restablecer la contraseña?
login-label-reset-password = Para restablecer su contraseña, lo llevaremos a { $hostname } en su navegador.
login-button-ok = Aceptar
login-button-cancel = Cancelar

login-title-2fa-devices = Verifiquemos su cuenta
login-subheader-2fa-devices = ¿Cómo desea recibir su código de verificación?
login-button-2fa-send-code = Enviar código
login-title-2fa-6-digit-code = Código de 6 dígitos
login-button-2fa-resend-code = Reenviar código
login-button-2fa-6-digit-code = Usar un código de 6 dígitos
login-button-2fa-backup-code = Usar un código de respaldo
login-title-2fa-backup-code = Código de respaldo
login-subheader-2fa-backup-code = Escriba su código de respaldo.
login-input-placeholder-2fa-backup-code = Código de respaldo
login-label-verbose-2fa-back = Volver a la lista de dispositivos
login-hint-2fa-back = Vuelve a la lista de dispositivos de verificación
login-hint-2fa-cancel = Cancela la verificación

### Perfiles

login-button-switch-profile = Cambiar de perfil
login-label-inline-switcher = Sesión iniciada como
login-hint-inline-switcher = Toque para cambiar de perfil
login-title-switch-profile = Cambiar de perfil
login-button-manage-profile = Administrar los perfiles de este dispositivo
login-title-manage-profile = Administrar perfiles
login-title-remove-profile = Quitar el perfil
login-button-short-remove-profile = Quitar de este dispositivo
login-button-verbose-remove-profile = Quitar el perfil
login-hint-remove-profile = Quita este perfil de su dispositivo
login-label-remove-user = ¿Quitar a { $displayName }?
login-description-remove-user = La cuenta no se eliminará, pero dejará de ser uno de sus perfiles vinculados.
login-button-remove = Quitar
login-label-verbose-remove-user = Confirmar
login-hint-remove-user = Confirma que desea quitar el perfil { $displayName }
login-toast-success-remove-user = El perfil { $displayName } se quitó de este dispositivo
login-toast-success-switch-profile = Inició sesión en su perfil { $displayName }

### Más

more-menu-button-logout = Cerrar sesión
more-menu-label-greting-default = ¡Hola!
more-menu-label-greeting-custom = Hola, { $shortDescription }
more-menu-label-dual-approvals = Aprobaciones dobles
more-menu-label-two-factor-auth = Autenticación de dos factores
more-menu-label-manage-users = Administrar usuarios
more-menu-label-forget-device = Olvidar este dispositivo
more-menu-link-legal = Aviso legal
more-menu-label-version = Versión { $semanticVersionNumber }

### Cerrar sesión

logout-title = ¿Cerrar sesión?
logout-description = ¿Seguro que desea cerrar sesión?
logout-button-confirm = Sí, cerrar sesión
logout-button-cancel = Cancelar
login-toast-error-forced-logout = Se cerró su sesión.
login-title-forget-device = ¿Olvidar este dispositivo?
login-description-forget-device-disabled = ¿Seguro que desea olvidar este dispositivo?
login-description-forget-device-enabled =
    Se eliminará la autenticación biométrica de este dispositivo. Quizá prefiera «Cerrar sesión».
login-label-confirm-forget-device = Sí, olvidar el dispositivo
`;

/** What the institution wrote into its settings, by its place there. */
export const SPANISH_SETTINGS = `
fi-mobile-navigation-bottom-bar0-display-name = Inicio
fi-mobile-navigation-bottom-bar1-display-name = Transferir
fi-mobile-navigation-bottom-bar2-display-name = Depositar
fi-mobile-navigation-bottom-bar3-display-name = Más
fi-mobile-navigation-more-modal0-section-name = Cuentas y tarjetas
fi-mobile-navigation-more-modal0-section-contents0-display-name = Cuentas
fi-mobile-navigation-more-modal0-section-contents1-display-name = Buscar un movimiento
fi-mobile-navigation-more-modal0-section-contents2-display-name = Cuentas vinculadas
fi-mobile-navigation-more-modal0-section-contents3-display-name = Tarjetas
fi-mobile-navigation-more-modal0-section-contents4-display-name = Historial de depósitos
fi-mobile-navigation-more-modal0-section-contents5-display-name = Estados de cuenta
fi-mobile-navigation-more-modal0-section-contents6-display-name = Depósito directo
fi-mobile-navigation-more-modal1-section-name = Servicios
fi-mobile-navigation-more-modal1-section-contents0-display-name = Tendencias
fi-mobile-navigation-more-modal1-section-contents2-display-name = Abrir una cuenta
fi-mobile-navigation-more-modal2-section-name = Acceso y seguridad
fi-mobile-navigation-more-modal3-section-name = Configuración
fi-mobile-navigation-more-modal3-section-contents0-display-name = Perfil
fi-mobile-navigation-more-modal3-section-contents1-display-name = Alertas
fi-mobile-navigation-more-modal3-section-contents2-display-name = Estados de cuenta sin papel
fi-mobile-navigation-more-modal4-section-name = Ayuda
fi-mobile-navigation-more-modal4-section-contents0-display-name = Mensajes
fi-mobile-navigation-more-modal4-section-contents1-display-name = Centro de ayuda
fi-mobile-navigation-more-modal4-section-contents2-display-name = Nuestro sitio web
`;
