@story clan 35100302
@title Three bends

@part a: The path lies in the garden and lets itself be swept. It hasn't told anybody yet where it was.
@place mossgate
@music bgm_home
@thing path
Bram (pleased): Three bends, and it let me sweep them.
Wren (impatient): Can I stand on it? One foot! For a moment!
@thing pathroll
@act Wren & Bram (surprise)
The path rolls up to its knees.
Bram (normal): You always want to be at the other end of it.
Wren (surprise): That's what they're for!
Bram (think): This one would like somebody to stay in the middle.
Wren (shy): Oh. {name}, fight. I'll sit down. I'm sitting!
