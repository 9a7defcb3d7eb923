# The texts that Maple River words in its own way. Every other text is the application's own.
