# In pixels of a card, which is 168 x 219; lead units are half as large again. Lines without "plain" take the effect's own colour.
# Paper covers, light adds. A blow stands still for a moment at its largest: that is its weight.

# Landing: the circle's rim is torn out, shreds slide over the table and settle.
fx FxLand 0.3
  Shade   burst=1 life=0.32 size=330>440>470 color=#1a092ca0>#1a092c50>#1a092c00 plain sprite=ui@glow
  Rim     burst=1 life=0.44 size=230>396>404>408>412>420 color=#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff00 sprite=ui@rim
  Shreds  burst=9 life=0.5..0.95 area=170,210 outward spread=50 speed=420..900 drag=5.5 size=30..50>30..50>24..36>0 spin=-260..260 turn=0..360 flutter=0.3..1.4 color=#ffffff sprite=ui@scrap1
  Bits    burst=9 life=0.4..0.8 area=170,210 outward spread=70 speed=360..1000 drag=6 size=20..34>20..34>0 spin=-400..400 turn=0..360 flutter=0.5..2 color=#ffffff sprite=ui@scrap2
fx FxThud 0.3
  Flash   burst=1 life=0.16 size=420>330 color=#ffffff70>#ffffff00 sprite=ui@glow additive
  Gusts   burst=10 life=0.22..0.36 area=180,220 outward spread=16 speed=500..900 drag=6 along size=8..14>5..8>0 color=#ffffffd0>#ffffff40 sprite=ui@strip

# A ride: two rims, long strips in all directions, and paper that rains down on the table.
fx FxRide 0.6
  Shade   burst=1 life=0.6 size=500>720 color=#1a092cb0>#1a092c00 plain sprite=ui@glow
  Strips  burst=18 life=0.45..0.75 area=250,320 outward spread=14 speed=900..1700 drag=5 along size=26..44>20..34>0 color=#ffffff sprite=ui@strip
  Rim     burst=1 delay=0.03 life=0.5 size=330>560>590>600>606>620 color=#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff00 plain sprite=ui@rim
  Rim2    burst=1 delay=0.08 life=0.46 size=320>680>740>760>770>790 color=#ffffff>#ffffff>#ffffff>#ffffff>#ffffffe0>#ffffff00 sprite=ui@rim
  Rain    burst=26 delay=0.05 life=0.9..1.5 area=240,300 outward spread=80 speed=400..1300 drag=4 gravity=160 size=26..48>26..48>20..30>0 spin=-300..300 turn=0..360 flutter=0.6..2.2 color=#ffffff sprite=ui@scrap1
  Leaves  burst=16 delay=0.08 life=0.8..1.4 area=240,300 outward spread=80 speed=400..1100 drag=4 gravity=120 size=16..30>16..30>0 spin=-300..300 flutter=0.6..2 color=#fff4d8 plain sprite=ui@leaf
fx FxCrown 0.5
  Strips  burst=10 life=0.4..0.7 area=200,260 outward spread=14 speed=700..1300 drag=5 along size=20..34>16..28>0 color=#ffffff sprite=ui@strip
  Rim     burst=1 life=0.5 size=260>470>500>506>510>520 color=#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff00 sprite=ui@rim
  Stars   burst=14 delay=0.08 life=0.6..1.2 area=180,230 outward spread=60 speed=200..620 drag=3 size=0>26..52>0 turn=0..90 spin=-120..120 color=#ffe9a8>#ffc85000 plain sprite=ui@spark additive
  Shreds  burst=14 life=0.6..1.1 area=180,220 outward spread=70 speed=400..1000 drag=5 size=26..46>26..46>0 spin=-300..300 turn=0..360 flutter=0.4..1.6 color=#ffffff sprite=ui@scrap1

# Blows. What flies leaves shreds behind; what it hits bursts, stands, and falls apart.
fx FxWake 0.5
  Shreds  rate=70 life=0.2..0.45 area=40,20 speed=20..120 trail size=22..36>0 spin=-300..300 turn=0..360 flutter=0.5..2 color=#ffffff sprite=ui@scrap2
  Light   rate=60 life=0.12..0.2 trail size=90>20 color=#ffffff90>#ffffff00 sprite=ui@glow additive
fx FxCut 0.4
  Flash   burst=1 life=0.14 size=620>300 color=#ffffff>#ffffff00 plain sprite=ui@glow additive
  Ink     burst=1 life=0.42 size=150>330>340>336>240>0 turn=0..360 color=#1a092c plain sprite=ui@blot
  Cut     burst=1 life=0.4 turn=38 size=20>86>78>60>0 color=#ffffff plain sprite=ui@strip
  Cut2    burst=1 delay=0.07 life=0.36 turn=142 size=20>78>70>50>0 color=#ffffff sprite=ui@strip
  Shreds  burst=16 delay=0.05 life=0.45..0.9 area=60,60 speed=500..1200 drag=4.5 gravity=200 size=30..54>30..50>0 spin=-400..400 turn=0..360 flutter=0.5..2 color=#ffffff sprite=ui@scrap1
fx FxFold 0.4
  Flash   burst=1 life=0.16 size=760>360 color=#ffffff>#ffffff00 plain sprite=ui@glow additive
  Ink     burst=1 life=0.46 size=200>430>440>436>300>0 turn=0..360 color=#1a092c plain sprite=ui@blot
  Star    burst=1 life=0.42 turn=0..30 size=120>330>310>312>300>0 color=#ffffff sprite=ui@burst
  Heart   burst=1 delay=0.03 life=0.34 turn=10..40 size=60>180>170>172>160>0 color=#fff6e0 plain sprite=ui@burst
  Shreds  burst=20 delay=0.06 life=0.5..1 area=90,90 speed=600..1400 drag=4.5 gravity=200 size=32..60>32..54>0 spin=-400..400 turn=0..360 flutter=0.5..2 color=#ffffff sprite=ui@scrap1
  Strips  burst=10 delay=0.02 life=0.25..0.4 area=120,120 outward spread=10 speed=900..1500 drag=5 along size=16..26>0 color=#ffffff plain sprite=ui@strip
fx FxFlame 0.5
  Flash   burst=1 life=0.2 size=1000>480 color=#ffffff>#ffd27a90>#ff8a2000 plain sprite=ui@glow additive
  Ink     burst=1 life=0.54 size=240>540>556>550>380>0 turn=0..360 color=#1a092c plain sprite=ui@blot
  Star    burst=1 life=0.5 turn=0..30 size=140>450>420>424>410>0 color=#ffffff sprite=ui@burst
  Star2   burst=1 delay=0.03 life=0.44 turn=10..40 size=90>310>290>294>280>0 color=#ffb040 plain sprite=ui@burst
  Heart   burst=1 delay=0.05 life=0.38 turn=5..25 size=50>180>166>170>150>0 color=#fff6e0 plain sprite=ui@burst
  Strips  burst=16 delay=0.02 life=0.3..0.5 area=160,160 outward spread=10 speed=1100..2000 drag=5 along size=20..36>0 color=#ffffff plain sprite=ui@strip
  Shreds  burst=26 delay=0.06 life=0.6..1.1 area=110,110 speed=700..1700 drag=4.5 gravity=240 size=34..66>34..60>0 spin=-400..400 turn=0..360 flutter=0.5..2 color=#ffffff sprite=ui@scrap1
  Embers  burst=24 delay=0.08 life=0.6..1.2 area=120,120 speed=200..900 drag=3 gravity=-120 size=16..34>0 color=#ffe0a0>#ff7a20>#ff400000 plain sprite=ui@glow additive

# A pleated screen unfolds, takes the blow and bursts. It has no top: the player's own side sees it upside down.
fx FxGuard 0.4
  Shade   burst=1 life=0.5 size=420>560 color=#1a092cb0>#1a092c00 plain sprite=ui@glow
  Screen  burst=1 life=0.42 size=90>400>372>376>376>376>376>300 color=#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff00 sprite=ui@screen
  Crest   burst=1 delay=0.04 life=0.38 size=80>250>236>238>238>238>190 color=#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff00 plain sprite=ui@rim
  Gem     burst=1 delay=0.06 life=0.36 size=30>120>104>106>106>106>60 color=#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff00 plain sprite=ui@leaf
  Clash   burst=1 delay=0.12 life=0.16 size=560>420 color=#ffffffd0>#ffffff00 plain sprite=ui@glow additive
  Rim     burst=1 delay=0.13 life=0.4 size=380>560>590>600 color=#ffffff>#ffffffd0>#ffffff00 sprite=ui@rim
  Strips  burst=12 delay=0.13 life=0.25..0.45 area=260,300 outward spread=20 speed=700..1300 drag=5 along size=14..26>0 color=#ffffff plain sprite=ui@strip
  Shreds  burst=16 delay=0.36 life=0.4..0.8 area=240,280 outward spread=60 speed=200..700 drag=4 gravity=260 size=30..56>30..50>0 spin=-300..300 turn=0..360 flutter=0.5..1.6 color=#ffffff sprite=ui@scrap1

# Signs that are stamped onto a card.
fx FxCritical 0.4
  Flash   burst=1 delay=0.1 life=0.16 size=520>300 color=#ffffff>#ffffff00 sprite=ui@glow additive
  Star    burst=1 delay=0.1 life=0.34 turn=0..30 size=200>340>350>360 color=#ffffff>#ffffffa0>#ffffff00 sprite=ui@burst
  Strips  burst=14 delay=0.1 life=0.25..0.5 area=130,160 outward spread=12 speed=700..1400 drag=5 along size=16..28>0 color=#ffffff sprite=ui@strip
  Bolts   burst=8 delay=0.12 life=0.5..0.9 area=120,140 outward spread=70 speed=300..800 drag=4 gravity=200 size=34..52>30..46>0 spin=-200..200 color=#ffffff sprite=ui@mark_critical
  Sign    burst=1 life=0.62 size=420>150>170>160>160>160>190 color=#ffffff60>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff00 sprite=ui@mark_critical
fx FxStand 0.5
  Rim     burst=1 life=0.4 size=260>370>384>390 color=#ffffff>#ffffffd0>#ffffff00 sprite=ui@rim
  Signs   rate=16 life=0.4..0.6 speed=260..420 angle=90 spread=4 area=150,120 size=0>46..60>40>0 color=#ffffff sprite=ui@mark_stand
fx FxHeal 0.8
  Light   burst=1 life=1 size=260>420>440 color=#ffffff00>#ffffff90>#ffffff00 sprite=ui@glow additive
  Sign    burst=1 life=0.95 size=0>150>130>138>130>138>150 color=#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff>#ffffff00 plain sprite=ui@mark_heal
  Hearts  rate=14 life=0.6..1 speed=120..260 angle=90 spread=36 area=170,120 size=0>34..50>34..50>0 spin=-60..60 color=#ffffff sprite=ui@mark_heal
  Leaves  rate=22 life=0.6..1.1 speed=140..320 angle=90 spread=50 area=190,160 size=0>18..30>0 spin=-120..120 flutter=0.4..1.2 color=#ffffff sprite=ui@leaf
fx FxRise 0.35
  Flash   burst=1 life=0.2 size=360>280 color=#ffffffa0>#ffffff00 sprite=ui@glow additive
  Rim     burst=1 life=0.34 size=230>330>336>340 color=#ffffff>#ffffff>#ffffff>#ffffff00 sprite=ui@rim
  Strips  rate=30 life=0.25..0.45 speed=500..900 angle=90 spread=2 area=190,60 drag=3 along size=0>12..18>0 color=#ffffff sprite=ui@strip
  Leaves  rate=40 life=0.35..0.6 speed=300..640 angle=90 spread=12 area=190,170 drag=1.5 size=0>26..40>0 flutter=0.4..1.4 color=#ffffff sprite=ui@leaf
fx FxRing 0.3
  Rim     burst=1 life=0.45 size=180>300>312>318 color=#ffffff>#ffffff>#ffffff00 sprite=ui@frame
  Shreds  burst=10 life=0.4..0.8 area=120,150 outward spread=60 speed=300..700 drag=5 size=22..36>20..30>0 spin=-300..300 turn=0..360 flutter=0.5..1.6 color=#ffffff sprite=ui@scrap2
  Sparks  burst=8 life=0.3..0.6 area=120,150 outward spread=60 speed=120..360 drag=3 size=0>28..44>0 turn=0..90 color=#ffffff>#ffffff00 sprite=ui@spark additive

# Triggers: a folded star behind everything, and out of it what the trigger brings.
fx FxTrigger 0.4
  Flash   burst=1 life=0.2 size=900>500 color=#ffffff>#ffffff00 plain sprite=ui@glow additive
  Star    burst=1 life=0.55 turn=0..20 size=160>780>700>720>710>700>0 color=#ffffff sprite=ui@burst
  Strips  burst=18 life=0.35..0.6 area=240,300 outward spread=12 speed=900..1700 drag=5 along size=20..36>0 color=#ffffff plain sprite=ui@strip
  Shreds  burst=20 delay=0.04 life=0.6..1 area=200,240 outward spread=60 speed=500..1300 drag=4.5 gravity=200 size=30..56>30..50>0 spin=-300..300 turn=0..360 flutter=0.5..2 color=#ffffff sprite=ui@scrap1
fx FxGetCritical 0.4
  Seal    burst=1 life=0.9 turn=8 size=420>200>224>212>212>212>0 color=#ffffff sprite=ui@burst
  Sign    burst=1 life=0.9 size=260>96>112>104>104>104>0 color=#ffffff plain sprite=ui@mark_critical
  Signs   burst=10 delay=0.1 life=0.6..1 area=160,200 outward spread=50 speed=400..1000 drag=4 size=50..70>50..70>0 spin=-160..160 color=#ffffff sprite=ui@mark_critical
fx FxGetDraw 0.4
  Seal    burst=1 life=0.9 turn=8 size=420>200>224>212>212>212>0 color=#ffffff sprite=ui@burst
  Sign    burst=1 life=0.9 size=260>96>112>104>104>104>0 color=#ffffff plain sprite=ui@mark_draw
  Signs   burst=10 delay=0.1 life=0.6..1 area=160,200 outward spread=50 speed=400..1000 drag=4 size=50..70>50..70>0 flutter=0.4..1.4 color=#ffffff sprite=ui@mark_draw
fx FxGetStand 0.4
  Seal    burst=1 life=0.9 turn=8 size=420>200>224>212>212>212>0 color=#ffffff sprite=ui@burst
  Sign    burst=1 life=0.9 size=260>96>112>104>104>104>0 color=#ffffff plain sprite=ui@mark_stand
  Signs   burst=12 delay=0.1 life=0.6..1 area=260,160 speed=400..900 angle=90 spread=16 drag=3 size=50..70>50..70>0 color=#ffffff sprite=ui@mark_stand
fx FxGetHeal 0.4
  Seal    burst=1 life=0.9 turn=8 size=420>200>224>212>212>212>0 color=#ffffff sprite=ui@burst
  Sign    burst=1 life=0.9 size=260>96>112>104>104>104>0 color=#ffffff plain sprite=ui@mark_heal
  Signs   burst=14 delay=0.1 life=0.6..1 area=260,200 speed=200..600 angle=90 spread=70 drag=3 size=40..70>40..70>0 spin=-60..60 color=#ffffff sprite=ui@mark_heal
fx FxGetNothing 0.3
  Sign    burst=1 life=0.8 size=230>210>210>180 color=#ffffffa0>#ffffffc0>#ffffff00 sprite=ui@mark_heal
  Shreds  burst=10 delay=0.2 life=0.5..0.8 area=120,120 speed=60..200 gravity=500 size=26..40>26..40>0 spin=-200..200 flutter=0.4..1 color=#ffffff sprite=ui@scrap1
