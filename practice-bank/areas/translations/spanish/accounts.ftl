account-list-title-my-accounts = Mis cuentas
account-list-text-empty = No tiene cuentas
account-list-section-disclaimer-group-favorites =
    El saldo total de las favoritas no incluye deudas como tarjetas de crédito o préstamos.
account-list-title-short-edit-mode = Cómo se muestran las cuentas
account-list-title-verbose-edit-mode = Marcar cuentas como favoritas u ocultarlas
account-list-hint-edit-mode = Permite marcar cuentas como favoritas u ocultarlas
account-list-label-title-favorite-accounts = Cuentas favoritas
account-list-label-description-favorite-accounts = Las cuentas favoritas aparecen al principio de su lista de cuentas.
account-list-label-title-hide-accounts = Ocultar cuentas
account-list-label-description-hide-accounts = Las cuentas ocultas aparecen al final de su lista de cuentas.
account-list-button-edit-mode = Guardar cambios
account-list-toast-success-edit-mode = Cambios guardados
account-list-toast-error-edit-mode = No se pudieron guardar los cambios. Inténtelo de nuevo más tarde.
account-list-toast-warning-edit-mode = No se pudieron guardar todos los cambios. Revíselos abajo.

account-detail-text-not-found = No encontramos esta cuenta.
account-detail-error-message = No podemos cargar esta cuenta. Toque para intentar de nuevo.
account-detail-label-headline-available-balance = Saldo disponible
account-detail-label-headline-current-balance = Saldo actual
account-detail-label-headline-default = Saldo
account-detail-label-headline-minimum-payment =
    { $isDated ->
        [0] Pago mínimo
       *[other] Pago mínimo (vence el { $formattedDate })
    }
account-detail-label-headline-next-payment =
    { $isDated ->
        [0] Próximo pago
       *[other] Próximo pago (vence el { $formattedDate })
    }
account-detail-label-headline-maturity-date = Fecha de vencimiento
account-detail-title-your-balance = Su saldo
account-detail-label-balance-available = Saldo disponible
account-detail-description-balance-available =
    Los fondos que puede usar de inmediato, una vez descontados los movimientos pendientes y las retenciones temporales de su cuenta.
account-detail-label-balance-current = Saldo actual
account-detail-description-balance-current =
    El total de los fondos de su cuenta, sin tener en cuenta las retenciones temporales ni los movimientos pendientes.
account-detail-button-transfer-funds = Transferir fondos
account-detail-button-make-a-payment = Hacer un pago
account-detail-title-account-details = Datos de cuenta
account-detail-title-credit-details = Datos del crédito
account-detail-title-loan-details = Datos del préstamo
account-detail-account-number = Número de cuenta
account-detail-routing-number = Número de ruta
account-detail-check-micr = MICR del cheque
account-detail-available-credit = Crédito disponible
account-detail-payoff-amount = Importe para liquidar
account-detail-maturity-date = Fecha de vencimiento
account-detail-interest-rate = Tasa de interés
account-detail-dividend-rate = Tasa de dividendos
account-detail-minimum-payment = Pago mínimo
account-detail-past-due = Importe vencido
account-detail-regular-payment = Pago regular
account-detail-previous-payment-date = Fecha del último pago
account-detail-apr = Tasa anual (APR)
account-detail-section-header-holds = Retenciones
account-detail-label-hold-temporary = Retención temporal
account-detail-label-with-expiration = Vence: { $expirationDate }
account-detail-label-without-expiration = Vence: N/D
account-detail-section-header-wires = Giros recientes
account-detail-label-wire-to = Giro a { $destinationAccount }
account-detail-title-wire-details = Datos del giro
account-detail-section-header-transaction-history = Historial de movimientos
account-detail-button-short-search = Buscar
account-detail-button-verbose-search = Buscar movimientos
account-detail-text-no-transactions = Todavía no hay movimientos
account-detail-transactions-error-message =
    { $someTransactions ->
        [0] No podemos cargar sus movimientos. Toque para intentar de nuevo.
       *[other] No podemos cargar algunos de sus movimientos. Toque para intentar de nuevo.
    }
account-detail-sections-error-message = No podemos cargar los movimientos programados, las retenciones y los giros. Toque para intentar de nuevo.

account-service-title-short = Servicios
account-service-title-verbose = Servicios de la cuenta
account-service-hint = Abre los servicios de la cuenta
account-service-link-edit-account-name = Cambiar el nombre de la cuenta
account-service-link-manage-cards = Administrar tarjetas
account-service-link-view-statements = Ver estados de cuenta
account-service-link-stop-payment = Suspender el pago de un cheque
account-service-link-order-checks = Pedir cheques
account-service-link-request-cashiers-check = Solicitar un cheque de caja
account-service-link-calculate-loan-payoff = Calcular la liquidación del préstamo

account-service-title-edit-account-name = Cambie el nombre de su cuenta
account-service-description-edit-account-name = Este cambio se verá en todas partes.
account-service-input-edit-account-name-placeholder = Nombre de la cuenta
account-service-input-edit-account-name-blank-error = No puede estar en blanco
account-service-input-edit-account-name-different-error = Debe ser diferente
account-service-button-edit-account-name-cta = Guardar
account-service-toast-success-edit-account-name = Se cambió el nombre de la cuenta
account-service-toast-error-edit-account-name = No se pudo cambiar el nombre de la cuenta

account-service-title-stop-check = Suspender el pago de un cheque
account-service-description-stop-check = ¿Qué tipo de cheque no desea que se pague?
account-service-option-single-check = Un solo cheque
account-service-option-range-of-checks = Una serie de cheques
account-service-input-label-check-number = Número de cheque
account-service-input-label-amount = Importe
account-service-input-label-first-check = Primer número de la serie
account-service-input-label-second-check = Último número de la serie
account-service-disclaimer-stop-check =
    No podemos suspender el pago de un cheque que esté en proceso o que ya se haya depositado o cobrado.
account-service-button-stop-check-cta = Suspender el pago
account-service-list-title-stop-check = Solicitudes de suspensión de pago
account-service-list-label-single-stop-check = Cheque { $minCheckNumber } por { $amount }
account-service-list-label-range-stop-check = Del cheque { $minCheckNumber } al cheque { $maxCheckNumber }
account-service-toast-success-stop-check = Se solicitó la suspensión del pago.
account-service-toast-error-stop-check = No se pudo suspender el pago.
account-service-toast-unknown-stop-check =
    Es posible que se haya suspendido el pago. Revise sus solicitudes de suspensión de pago antes de volver a pedirlo.

account-service-title-request-cashiers-check = Solicitar un cheque de caja
account-service-input-request-cashiers-check-placeholder = Importe
account-service-description-request-cashiers-check-with-address = Este cheque se enviará a la dirección que tenemos registrada:
account-service-description-request-cashiers-check-without-address =
    No tenemos ninguna dirección registrada, por lo que no podemos enviarle cheques
account-service-error-request-cashiers-check-address = No podemos cargar su dirección. Toque para intentar de nuevo.
account-service-button-request-cashiers-check-cta = Solicitar cheque
account-service-toast-success-request-cashiers-check = Cheque de caja solicitado
account-service-toast-error-request-cashiers-check = No se pudo solicitar el cheque de caja
account-service-toast-unknown-request-cashiers-check =
    Es posible que su cheque se haya solicitado. Revise los movimientos de la cuenta antes de volver a pedirlo.

account-service-title-loan-payoff = Calcular la liquidación del préstamo
account-service-description-loan-calculate = Elija una fecha para ver cuánto costaría liquidar su préstamo.
account-service-button-loan-calculate-cta = Calcular
account-service-description-loan-payoff-result =
    Se requiere un pago de { $displayTotal } para liquidar este préstamo con fecha { $payoffDate }.
account-service-label-loan-payoff-result-total = Pago total
account-service-label-loan-payoff-result-principal = Saldo de capital
account-service-label-loan-payoff-result-interest = Intereses
loan-payoff-disclaimer =
    Nota: Los intereses se acumulan a diario y el pago total puede cambiar según la fecha en que se reciba.
account-service-button-loan-payoff-result-back-cta = Elegir otra fecha

transactions-search-placeholder = Busque por nombre, importe o etiquetas
transactions-search-title-results = Resultados de la búsqueda
transactions-search-title-day = { DATETIME($day, day: "numeric", month: "long") }
transactions-search-title-day-and-year = { DATETIME($day, day: "numeric", month: "long", year: "numeric") }
transactions-search-text-empty = No se encontraron resultados
transactions-search-text-failed = No pudimos buscar sus movimientos. Toque para intentar de nuevo.

transaction-label-pending = Pendiente
transaction-label-check-front = Frente del cheque
transaction-label-check-back = Reverso del cheque
transaction-detail-principal = Capital
transaction-detail-interest = Intereses
transaction-detail-escrow = Depósito en garantía
transaction-detail-fees = Cargos
transaction-detail-late-fees = Cargos por mora
transaction-detail-non-late-fees = Otros cargos
transaction-detail-suspense = Importe sin asignar
transaction-detail-transaction-date = Fecha del movimiento
transaction-detail-posted-date = Fecha de registro
transaction-detail-resulting-balance = Saldo resultante
transaction-detail-account = Cuenta
transaction-detail-category = Categoría
transaction-detail-description = Descripción
transaction-type-ach = ACH
transaction-type-card-purchase = Compra con tarjeta
transaction-type-check = Cheque
transaction-type-debit-card = Tarjeta de débito
transaction-type-deposit = Depósito
transaction-type-interest = Interés
transaction-type-transfer = Transferencia
transaction-category-auto = Automóvil
transaction-category-dining = Restaurantes
transaction-category-groceries = Supermercado
transaction-category-health = Salud
transaction-category-home = Hogar
transaction-category-housing = Vivienda
transaction-category-income = Ingresos
transaction-category-interest = Intereses
transaction-category-opening = Apertura
transaction-category-payroll = Nómina
transaction-category-shopping = Compras
transaction-category-supplies = Suministros
transaction-category-transfer = Transferencia
transaction-category-utilities = Servicios públicos
transaction-title-tags = Etiquetas
transaction-button-show-tag-input = Agregar etiquetas
transaction-button-hide-tag-input = Dejar de agregar etiquetas
transaction-hint-tag-input = Muestra u oculta el campo para agregar etiquetas
transaction-label-tag = Etiqueta
transaction-placeholder-tag = Escriba una etiqueta
transaction-button-save-tag = Guardar
transaction-toast-info-tag-exists = Esa etiqueta ya existe
transaction-toast-error-add-tag = No se pudo agregar la etiqueta
transaction-toast-error-remove-tag = No se pudo quitar la etiqueta
transaction-title-notes = Notas
transaction-label-note = Nota
transaction-hint-note = Escriba una nota
transaction-placeholder-note = Agregue una nota...
transaction-toast-error-note = No se pudo guardar la nota
transaction-label-saving = Guardando
transaction-label-saved = Guardado
transaction-button-report-issue = Informar de un problema

screen-title-account-management = Administrar cuentas
account-management-button-add = Agregar
account-management-link-account-list = Ver la lista de cuentas internas
account-management-title-internal = CUENTAS INTERNAS VINCULADAS
account-management-error-message-internal = No podemos cargar sus cuentas vinculadas. Toque para intentar de nuevo.
account-management-title-no-internal = No hay números de cuenta vinculados
account-management-description-no-internal =
    Vincule sus cuentas de { $institutionShortName } que tengan otro número para administrarlas todas con un solo usuario, en el teléfono y en línea.
account-management-button-link-internal = Vincular una cuenta de { $institutionShortName }
account-management-title-external = CUENTAS EXTERNAS
account-management-title-no-external = No hay cuentas externas
account-management-description-no-external =
    Vincule sus cuentas externas para transferir dinero fácilmente desde y hacia sus cuentas de { $institutionShortName }.
account-management-button-link-external = Vincular una cuenta externa
account-management-label-pending = Cuenta externa pendiente
account-management-label-product-checking = Cuenta corriente
account-management-label-product-savings = Ahorros
account-management-button-unlink = Desvincular
account-management-toast-success-unlink = Cuenta externa desvinculada.
account-management-toast-error-unlink = No se pudo desvincular la cuenta externa.

micro-deposits-description-find =
    Busque en su cuenta bancaria terminada en { $lastFourDigits } dos depósitos con «ACCTVERIFY» en la descripción.
micro-deposits-label-first-amount = Primer importe
micro-deposits-label-second-amount = Segundo importe
micro-deposits-description-wait =
    Estos depósitos deberían llegar el próximo día hábil, pero pueden tardar hasta 3 días hábiles. Tendrá un número limitado de intentos para escribir los importes.
micro-deposits-button-verify = Verificar
micro-deposits-toast-success = Cuenta externa verificada.
micro-deposits-toast-error = No se pudo verificar la cuenta externa.

screen-title-add-linked-member-number = Vincular número de cuenta
member-number-label-purpose = Elija el uso de la cuenta
member-number-error-purpose = Debe elegir el uso de la cuenta
member-number-label-account-number = Número de cuenta que desea vincular
member-number-label-tax-id = Su número de Seguro Social o de contribuyente
member-number-label-date-of-birth = Su fecha de nacimiento
member-number-placeholder-date-of-birth = MM/DD/AAAA
member-number-button-link = Vincular cuenta a { $username }
member-number-toast-success-link = Número de cuenta vinculado.
member-number-toast-error-link = No se pudo vincular el número de cuenta.
member-number-toast-success-unlink = Número de cuenta desvinculado.
member-number-toast-error-unlink = No se pudo desvincular el número de cuenta.

account-management-title-information = Información y datos
account-management-hint-copy = Ofrece copiarlo
account-management-title-preferences = Preferencias de la cuenta
account-management-label-nickname = Apodo
account-management-description-nickname = Usaremos este apodo como descripción de la cuenta.
account-management-button-nickname = Cambiar el apodo
account-management-toast-success-nickname = La cuenta se actualizó
account-management-toast-error-nickname = No se pudo actualizar la cuenta. Inténtelo de nuevo.
detail-screen-external-account-remove-confirm = Desvincular cuenta
detail-screen-external-account-remove-disclosure =
    Si desvincula { $accountName }, ya no podrá transferir dinero desde ni hacia esa cuenta.

transfer-button-add-account = Agregar una cuenta
transfer-section-header-add-instant = Agregar al instante
transfer-description-add-instant =
    Escriba los datos con los que inicia sesión en su otro banco y verificaremos su cuenta al instante.
transfer-tag-add-instant = Al instante
transfer-section-header-add-manual = Agregar manualmente
transfer-description-add-manual =
    Escriba los números de cuenta y de ruta de su otro banco y verificaremos la cuenta con 2 depósitos.
transfer-tag-add-manual = 1 a 3 días hábiles
transfer-disclosure-add-new-bank-account =
    Al elegir una de estas opciones, confirma que acepta los términos del [acuerdo de transferencia electrónica de fondos.]({ $termsUrl })
transfer-title-add-instant-progress = Agregando la cuenta...
transfer-toast-success-add-instant = Cuenta agregada
transfer-toast-error-add-instant-none =
    No se encontraron cuentas corrientes ni de ahorros que pueda vincular en esa institución. Revise sus cuentas e inténtelo de nuevo.
transfer-description-add-new-bank-account =
    Escriba abajo los datos de su cuenta bancaria. Le pediremos que verifique dos depósitos en los próximos 1 a 3 días hábiles.
transfer-label-check-numbers = Al pie de un cheque aparece primero el número de ruta y después el número de cuenta.
transfer-input-placeholder-routing-number = Número de ruta
transfer-input-placeholder-account-number = Número de cuenta
transfer-label-account-type = Tipo de cuenta
transfer-radio-option-account-type-checking = Cuenta corriente
transfer-radio-option-account-type-savings = Ahorros
transfer-error-account-type = Elija un tipo de cuenta
transfer-label-account-purpose = Uso de la cuenta
transfer-radio-option-account-purpose-personal = Personal
transfer-radio-option-account-purpose-business = Empresarial
transfer-error-account-purpose = Elija el uso de la cuenta
transfer-button-add-bank-account = Agregar cuenta bancaria
transfer-error-add-manual = Hubo un error al agregar su cuenta.
transfer-description-instructions =
    En los próximos 1 a 3 días hábiles, verá dos depósitos de { $institutionName } de menos de $1.00 en su cuenta terminada en { $lastFourDigits }. Cuando los vea, vaya a Configuración y escriba esos importes para terminar de agregar su cuenta.
transfer-button-done = Listo

screen-title-add-external-account = Agregar manualmente
screen-title-add-external-account-instant = Agregar al instante
linked-accounts-label-external-account-instant-verify = Verificar al instante
linked-accounts-label-external-account-manual-verify = Verificar manualmente
linked-accounts-radio-option-account-type-checking = Cuenta corriente
linked-accounts-radio-option-account-type-savings = Ahorros
linked-accounts-error-account-type = Debe elegir el tipo de cuenta
linked-accounts-radio-option-account-purpose-personal = Personal
linked-accounts-radio-option-account-purpose-business = Empresarial
linked-accounts-error-account-purpose = Debe elegir el uso de la cuenta
linked-accounts-input-placeholder-description = Descripción
linked-accounts-input-placeholder-routing-number = Número de ruta
linked-accounts-input-placeholder-account-number = Número de cuenta
linked-accounts-add-manual-markdown-disclaimer =
    Al hacer clic aquí, confirma que acepta los términos del <termsLink>acuerdo de transferencia electrónica de fondos</termsLink>
linked-accounts-add-manual-markdown-disclaimer-without-elems =
    Al hacer clic aquí, confirma que acepta los términos del acuerdo de transferencia electrónica de fondos
linked-accounts-error-agreement = Debe aceptar el acuerdo
linked-accounts-error-confirmation = No podemos abrir esta página. Toque para intentar de nuevo.
linked-accounts-title-terms = Términos
linked-accounts-toast-error-terms = No se pudo mostrar el acuerdo de transferencia. Comuníquese con Soporte.
linked-accounts-button-add-bank-account = Agregar cuenta
linked-accounts-toast-success-add-external = Cuenta externa agregada.
linked-accounts-toast-error-connection = No se pudo conectar la cuenta. Revise los datos e inténtelo de nuevo.
linked-accounts-toast-error-linking = No se pudo vincular la cuenta externa.
linked-accounts-toast-error-instant = Algo salió mal al agregar su cuenta.
