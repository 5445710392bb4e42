@story elemental 50000103
@title The last letter
@portrait Letter: Wren

@part a
@place nightwood
@music bgm_home
Bram (normal): This one came to me. I did not open it.
Sable (surprise): Three hundred and twelve. It's the last one.
Wren (shy): That's my handwriting.
Wren (sad): I wrote it on the way. To all of you.
    I never found the time to send it.
Bram (smile): The wind found it.
Sable (pleased): It begins with "Dear all".
@exit Sable
@exit Bram
Letter (smile): I'm only gone because I like coming back.
Letter (shy): Keep me a bowl. I forget things on purpose.
@exit Letter
Wren (laugh): Don't read it out! I'm off! I'm… I'll stay for soup, {name}.
