statements-title-empty = No hay estados de cuenta
statements-error-message = No podemos cargar sus estados de cuenta. Toque para intentar de nuevo.
statements-description-empty = Cuando estén disponibles, sus estados de cuenta aparecerán aquí
statements-description-forbidden = Su función no le permite ver los estados de cuenta.
statements-description-no-match = Ningún documento coincide con los filtros
statements-toast-error-open = No se pudieron abrir los estados de cuenta.
statement-error-message = No podemos cargar este estado de cuenta. Toque para intentar de nuevo.
statement-label-share = Compartir estado de cuenta
statement-title-share = Compartir el estado de cuenta

statements-toast-error-account = Los estados de cuenta no están disponibles en este momento.
tax-documents-button-open = Documentos fiscales
tax-documents-toast-error = Los documentos fiscales no están disponibles en este momento.

pdf-error-message = No podemos mostrar este documento. Toque para intentar de nuevo.
pdf-button-previous = ‹ Anterior
pdf-button-next = Siguiente ›

estatements-title = Estados de cuenta sin papel
estatements-benefits = Ahorre papel y mantenga todo en orden. Si elige recibirlos sin papel, le avisaremos cuando sus estados de cuenta estén disponibles en línea.
estatements-enroll-instructions = Para inscribirse en los estados de cuenta sin papel, vea el <samplePdf>PDF de muestra</samplePdf> y luego toque Inscribirse.
estatements-button-view-sample = Ver el PDF de muestra
estatements-button-enroll = Inscribirse
estatements-enrolled-new = Ahora recibirá sus estados de cuenta sin papel.
estatements-enrolled = Usted recibe sus estados de cuenta sin papel.
estatements-enabled-on = Estados de cuenta sin papel activados por última vez: { $date }.
estatements-unenroll-instructions = Si desea cancelar la inscripción, comuníquese con Soporte.
estatements-button-unenroll = Cancelar la inscripción
notify-estatements-unenroll-success = Canceló su inscripción en los estados de cuenta sin papel.
estatements-disclaimer = Al activar los estados de cuenta sin papel, reconoce que acepta los términos del <eSignLink>aviso sobre firmas electrónicas</eSignLink>, que puede abrir el <pdfLink>PDF de muestra</pdfLink> y que acepta recibir comunicaciones electrónicas y otros avisos sobre sus cuentas, como se describe en el aviso.
estatements-button-view-disclosure = Ver el aviso sobre firmas electrónicas
estatements-disclaimer-button-view-sample = Ver el PDF de muestra
estatements-title-sample = PDF de muestra
estatements-toast-error = No se pudieron actualizar sus preferencias. Intente de nuevo.
estatements-toast-error-sample = Debe revisar el PDF de muestra para inscribirse.
