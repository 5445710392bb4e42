# In pixels of a card, which is 168 x 219. Colours are light; each effect's own colour is multiplied into them.
fx FxRide 1.2
  Flash  burst=1 life=0.35 size=520>200 color=#ffffff>#ffffff00 sprite=ui@glow additive
  Ring   burst=1 life=0.6 size=120>620 color=#ffffff>#ffffffa0>#ffffff00 sprite=ui@ring additive
  Ring2  burst=1 delay=0.12 life=0.7 size=100>440 color=#ffffffc0>#ffffff00 sprite=ui@ring additive
  Rays   burst=26 life=0.5..1.1 speed=160..460 area=60,80 size=44..70>6 color=#ffffff>#ffe9b0>#ffb34700 turn=0..90 spin=-120..120 sprite=ui@spark additive
  Embers rate=60 life=0.4..0.9 speed=40..130 area=90,110 size=12..22>4 color=#ffffff>#ffffff00 sprite=ui@glow additive
fx FxLand 0.8
  Ring   burst=1 life=0.45 size=130>360 color=#ffffffc0>#ffffff00 sprite=ui@ring additive
  Glow   burst=1 life=0.4 size=330>240 color=#ffffff90>#ffffff00 sprite=ui@glow additive
  Dust   burst=16 life=0.35..0.7 speed=90..240 area=80,100 size=14..26>4 color=#ffffff>#ffffff00 sprite=ui@glow additive
fx FxCut 1.2
  Draw   burst=14 life=0.5 speed=-260..-120 size=10>34 color=#ffffff00>#ffffff sprite=ui@glow additive
  Flash  burst=1 delay=0.6 life=0.3 size=560>160 color=#ffffff>#ffffff00 sprite=ui@glow additive
  Ring   burst=1 delay=0.65 life=0.4 size=60>520 color=#ffffff>#ffffff00 sprite=ui@ring additive
  Cuts   burst=26 delay=0.62 life=0.25..0.5 speed=380..820 angle=40 spread=24 size=60..100>10 color=#ffffff>#ffd27a>#ff9a3c00 turn=0..90 sprite=ui@spark additive
  Back   burst=26 delay=0.62 life=0.25..0.5 speed=380..820 angle=220 spread=24 size=60..100>10 color=#ffffff>#ffd27a>#ff9a3c00 turn=0..90 sprite=ui@spark additive
fx FxFold 1.3
  Flash  burst=1 delay=0.6 life=0.35 size=620>200 color=#ffffff>#ffffff00 sprite=ui@glow additive
  Ring   burst=1 delay=0.6 life=0.45 size=60>600 color=#ffffff>#ffffff00 sprite=ui@ring additive
  Ring2  burst=1 delay=0.72 life=0.45 size=60>460 color=#ffffff>#ffffff00 sprite=ui@ring additive
  Draw   rate=50 life=0.3..0.6 speed=20..80 area=160,160 size=10..20>40 color=#ffffff00>#ffffff80>#ffffff00 sprite=ui@glow additive
  Bits   burst=44 delay=0.62 life=0.3..0.8 speed=200..700 size=50..90>8 color=#ffffff>#ffffff00 spin=-200..200 sprite=ui@spark additive
fx FxFlame 1.5
  Flash  burst=1 delay=0.6 life=0.4 size=760>260 color=#fff0c0>#ff8a2000 sprite=ui@glow additive
  Ring   burst=1 delay=0.62 life=0.5 size=80>720 color=#ffd27a>#ff6a2000 sprite=ui@ring additive
  Fire   burst=50 delay=0.6 life=0.4..0.9 speed=120..520 size=120..180>20 color=#ffb050>#e0501c>#60100000 sprite=ui@glow additive
  Gather rate=50 life=0.3..0.6 speed=20..90 area=180,180 size=14..30>50 color=#ff8a2000>#ffb05080>#ff8a2000 sprite=ui@glow additive
  Sparks burst=40 delay=0.65 life=0.5..1 speed=260..760 gravity=300 size=36..60>6 color=#ffffff>#ffb347>#ff600000 spin=-200..200 sprite=ui@spark additive
fx FxGuard 1
  Wall   burst=1 life=0.7 size=260>440 color=#ffffff>#ffffffb0>#ffffff00 sprite=ui@ring additive
  Glow   burst=1 life=0.6 size=460>380 color=#ffffffb0>#ffffff00 sprite=ui@glow additive
  Bits   burst=24 life=0.4..0.8 speed=60..240 area=200,40 size=30..50>6 color=#ffffff>#ffffff00 sprite=ui@spark additive
fx FxRise 0.9
  Glow   burst=1 life=0.5 size=320>260 color=#ffffff90>#ffffff00 sprite=ui@glow additive
  Up     rate=60 life=0.3..0.6 speed=180..340 angle=90 spread=10 area=150,160 size=20..40>6 color=#ffffff>#ffffff00 sprite=ui@spark additive
fx FxRing 0.8
  Ring   burst=1 life=0.5 size=90>330 color=#ffffff>#ffffff00 sprite=ui@ring additive
  Bits   burst=14 life=0.3..0.7 speed=60..200 size=24..44>6 color=#ffffff>#ffffff00 sprite=ui@spark additive
fx FxTrigger 1.2
  Flash  burst=1 life=0.4 size=700>260 color=#ffffff>#ffffff00 sprite=ui@glow additive
  Ring   burst=1 life=0.6 size=120>760 color=#ffffff>#ffffff00 sprite=ui@ring additive
  Stars  burst=40 life=0.5..1.1 speed=160..560 area=80,100 size=40..80>8 color=#ffffff>#ffffff00 turn=0..90 spin=-160..160 sprite=ui@spark additive
fx FxHeal 1.1
  Glow   burst=1 life=0.9 size=300>380 color=#ffffff00>#ffffffa0>#ffffff00 sprite=ui@glow additive
  Up     rate=50 life=0.5..0.9 speed=80..200 angle=90 spread=20 area=160,180 size=0>34>0 color=#ffffff>#ffffff00 sprite=ui@spark additive
