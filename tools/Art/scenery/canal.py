"""the drowned canal town: late morning, drizzle"""
from lib import *
from ferry import cloud
HZ=326
QUAY=446
def ring(x,y,w): return f'M{n(x-w)} {n(y)}a{n(w)} {n(w*.24)} 0 1 0 {n(2*w)} 0a{n(w)} {n(w*.24)} 0 1 0 {n(-2*w)} 0z'
def rain(r,k,y0,y1,l0,l1):
    d=''
    for i in range(k):
        l=r.uniform(l0,l1); x=(i+r.random())*W/k; y=r.uniform(y0,y1-l); d+=f'M{n(x)} {n(y)}l{n(-l*.2)} {n(l)}'
    return d
def sky():
    r=random.Random(2)
    D=lin('air',[(0,'#7d97a6'),(.3,'#a3b6ba'),(.62,'#cfd8cf'),(.88,'#eeeddb'),(1,'#f7f1da')])
    D+=lin('water',[(0,'#e9ecdc'),(.12,'#cddad2'),(.3,'#b4cbc7'),(1,'#9dbcbc')])
    D+=lin('c0',[(0,'#8ea6b2'),(1,'#a9bcc0')])+lin('c1',[(0,'#a9bcc3'),(1,'#c6d2cf')])+lin('c2',[(0,'#d6dfda'),(1,'#eceddf')])
    D+=rad('halo',[(0,'#fffbe6',.95),(.35,'#fff8de',.5),(1,'#fff8de',0)])
    b=f'<rect width="{W}" height="{HZ}" fill="url(#air)"/>\n'
    b+=wrap(el(560,236,270,170,'url(#halo)'),290,830)+'<circle cx="560" cy="232" r="40" fill="#fffdf0" fill-opacity=".9"/>\n'
    # three rolls of rain cloud, the lowest the palest; bellies of different width
    for f,y,h,s in(('url(#c2)',176,13,5),('url(#c1)',124,17,8),('url(#c0)',72,20,3)):
        q=random.Random(s); cut=[0]
        while cut[-1]<W-190: cut.append(cut[-1]+q.choice((56,84,120,168)))
        m=[(c,y+q.uniform(-h,h)*.8) for c in cut]+[(W,0)]; m[-1]=(W,m[0][1]); d=f'M0 -20V{n(m[0][1])}'
        for (a,c),(e,u) in zip(m,m[1:]):
            k=min(34,(e-a)*.26); d+=f'C{n(a+(e-a)*.1)} {n(c+k)} {n(e-(e-a)*.1)} {n(u+k)} {n(e)} {n(u)}'
        b+=p(d+'V-20z',f)+'\n'
    for d,x0,x1 in((cloud(90,232,170,[(40,12),(84,20),(128,13)],[(-70,13,110,5),(120,12,120,5)]),0,400),(cloud(820,226,190,[(40,14),(90,22),(140,14)],[(-70,13,110,5),(150,12,120,5)]),740,1100),(cloud(1210,262,170,[(40,11),(84,17),(128,12)],[(-70,12,110,5),(120,12,120,5)]),1130,1460)): b+=wrap(p(d,'#f5f3e4',fill_opacity=.75),x0,x1)
    b+=p(rain(r,90,40,HZ-10,26,60),'none','#f4f6ee',1.6,stroke_opacity=.5)+'\n'
    b+=f'<rect y="{HZ}" width="{W}" height="{H-HZ}" fill="url(#water)"/>'
    d='';y=HZ+4
    while y<QUAY+6:
        w=30+(y-HZ)*.5; d+=lens(560+r.uniform(-12,12),y,w*r.uniform(.7,1.1),2+(y-HZ)*.02); y+=7+(y-HZ)*.05
    b+=p(d,'#fffdf0',fill_opacity=.8)+'\n'
    save('canal-1-sky',D,b,'rain clouds over the flooded canals, a white sun behind them')

def gable(x,y,w,h,steps=3,tilt=0,wall='url(#wallFar)',tile='url(#tileFar)'):
    """far house end with a stepped top, standing in the water"""
    xs=[w*(1-i/steps*.78) for i in range(steps)]; d=f'M{-w} 30V{n(-h*.55)}'; caps=''
    for i in range(steps):
        a=xs[i]; c=-h*.55-h*.45*(i+1)/steps; e=xs[i+1] if i+1<steps else 0
        d+=f'M{n(-a)} 30V{n(c)}H{n(a)}V30z'; caps+=f'M{n(-a-5)} {n(c-5)}Q{n(-a+2)} {n(c+1)} {n(-e-2 if e else 0)} {n(c+1)}V{n(c+6)}H{n(-a-2)}zM{n(a+5)} {n(c-5)}Q{n(a-2)} {n(c+1)} {n(e+2 if e else 0)} {n(c+1)}V{n(c+6)}H{n(a+2)}z'
    return g(p(d,wall)+p(caps,tile)+p(f'M{n(-w*.2)} {n(-h*.3)}h{n(w*.4)}v{n(-h*.22)}q{n(-w*.2)} {n(-h*.12)} {n(-w*.4)} 0z','#8fa5a8',fill_opacity=.7),x,y,1,None,tilt)
def farroof(x,y,w,h,tilt=0):
    d=f'M{n(-w)} {n(-h*.06)}Q{n(-w*.62)} {n(-h*.2)} {n(-w*.5)} {n(-h)}H{n(w*.5)}Q{n(w*.62)} {n(-h*.2)} {n(w)} {n(-h*.06)}L{n(w*.92)} 24H{n(-w*.92)}z'
    o=p(d,'url(#tileFar)')+p(''.join(f'M{n(w*.5*t)} {n(-h+3)}Q{n(w*.6*t)} {n(-h*.3)} {n(w*.92*t)} 10' for t in(-.8,-.4,0,.4,.8)),'none','#eef0e4',2,stroke_opacity=.35)
    o+=p(f'M{n(-w*.5-7)} {n(-h-9)}Q{n(-w*.5)} {n(-h-1)} {n(-w*.36)} {n(-h-1)}H{n(w*.36)}Q{n(w*.5)} {n(-h-1)} {n(w*.5+7)} {n(-h-9)}','none','#7f979f',5)
    return g(o,x,y,1,None,tilt)
def dragon():
    """stone head on a bent neck, nose to the left, the water on y 0"""
    S='url(#stone)'; K='#6f8a8a'; hi='#f0eeda'
    o=''
    # spines along the neck
    q=[(214,-176),(246,-160),(272,-134),(290,-102),(300,-66),(304,-28)]
    o+=p(''.join(f'M{n(a-14)} {n(c+4)}Q{n(a+14)} {n(c-14)} {n(a+26)} {n(c-16)}Q{n(a+18)} {n(c+8)} {n(a+4)} {n(c+24)}z' for a,c in q),'url(#stoneDark)')
    o+=p('M128 40C120 -20 128 -62 162 -92L206 -180C262 -160 302 -100 306 -20V40z',S)
    # belly plates and scales
    o+=p('M128 40C120 -20 128 -62 162 -92L186 -80C160 -52 154 -16 160 40z','#e6e6d2',fill_opacity=.75)+p('M127 -4q18 6 30 2M130 -26q18 6 30 0M137 -48q16 6 28 -2M149 -68q14 4 26 -4','none',K,2.4,stroke_opacity=.6)
    sc=''
    for i in range(8):
        for j in range(5):
            a=180+j*25+(i%2)*12-max(0,3-i)*2; c=-126+i*20
            if a<212+ (c+170)*.75 and a<292: sc+=f'M{n(a-11)} {n(c)}q11 17 22 0'
    o+=p(sc,'none',K,2.4,stroke_opacity=.5)
    # mane: round stone curls behind the cheek
    for a,c,s in((196,-186,25),(222,-160,24),(224,-128,23),(208,-98,22),(182,-76,20),(190,-150,26),(186,-118,24)):
        o+=f'<circle cx="{a}" cy="{c}" r="{s}" fill="url(#curl)"/>'+p(f'M{n(a+s*.62)} {c}a{n(s*.62)} {n(s*.62)} 0 1 0 {n(-s*.6)} {n(s*.6)}a{n(s*.34)} {n(s*.34)} 0 1 0 {n(-s*.3)} {n(-s*.55)}','none',K,2.8,stroke_opacity=.7)
    # horns
    o+=p('M150 -182C172 -214 206 -226 258 -230M186 -212C194 -232 208 -244 226 -250M222 -227C236 -218 248 -212 264 -210','none','#7b9693',13)+p('M152 -186C174 -216 208 -229 254 -233M188 -216C196 -233 209 -244 223 -249','none',hi,3,stroke_opacity=.7)
    # open mouth, the pearl, lower jaw
    o+=p('M20 -112L160 -122L176 -78L92 -56L24 -70z','#7d918e')
    o+=p('M176 -104C182 -66 150 -40 104 -38C66 -36 34 -40 16 -58C8 -68 10 -80 18 -84C26 -70 44 -66 66 -68C104 -70 136 -84 150 -106z',S)
    o+=p('M38 -68l7 -17 9 16zM128 -84l4 -17 12 10z',hi)
    o+='<circle cx="84" cy="-86" r="50" fill="url(#glow)"/><circle cx="84" cy="-86" r="22" fill="url(#pearl)"/>'+p('M70 -92q4 -11 14 -13','none','#fff',3.4)
    o+=p('M40 -42C36 -22 44 -10 34 4C54 -4 60 -20 58 -38zM68 -38C66 -18 76 -8 70 8C88 -4 92 -20 86 -38z','url(#stoneDark)')
    # upper jaw, nose, brow
    o+=p('M172 -96C150 -112 122 -112 96 -114C64 -116 38 -108 16 -100C0 -98 -8 -110 -6 -124C-10 -142 4 -158 24 -156C36 -154 42 -146 54 -146C70 -146 76 -158 88 -172C106 -194 150 -200 180 -184C206 -168 204 -116 172 -96z',S)
    o+=p('M-2 -128C-4 -142 8 -152 24 -150C36 -148 42 -140 54 -140C72 -140 80 -154 92 -168C110 -186 146 -192 172 -180','none',hi,4,stroke_opacity=.75)
    o+=p('M20 -128a11 11 0 1 0 -8 -9a6 6 0 1 0 6 -5','none',K,3.4)+p('M20 -102l5 14 9 -17zM64 -113l6 15 9 -15zM100 -113l8 16 8 -14z',hi)
    o+=p('M30 -104C60 -118 96 -120 126 -116','none',K,2.6,stroke_opacity=.6)
    o+=el(120,-150,17,15,'#f6f1dc')+'<circle cx="114" cy="-148" r="8" fill="#5d7678"/><circle cx="111" cy="-151" r="2.600" fill="#fffbe6"/>'
    o+=p('M92 -158C96 -180 130 -186 154 -170C160 -178 170 -180 176 -176C170 -170 168 -160 162 -154C146 -168 116 -172 92 -158z','url(#stoneDark)')
    o+=p('M158 -140C176 -160 198 -160 214 -170C210 -146 192 -126 166 -126z','url(#curl)')+p('M168 -136Q188 -142 202 -156','none',K,2.4,stroke_opacity=.6)
    # whisker, moss, runnels
    o+=p('M4 -108C-20 -92 -44 -96 -46 -74C-46 -58 -26 -58 -28 -72','none','#8aa3a1',5.5)
    for pts in([(136,-190),(148,-198),(162,-198),(176,-192),(186,-184)],[(232,-162),(246,-158),(258,-148),(268,-136)]):
        o+=p(scallop(pts,.55)+f'Q{n(pts[-1][0]-4)} {n(pts[-1][1]+16)} {n((pts[0][0]+pts[-1][0])/2+3)} {n(pts[0][1]+11)}Q{n(pts[0][0]+6)} {n(pts[0][1]+15)} {pt(pts[0])}z','url(#moss)')
    o+=p('M150 -92C152 -60 146 -30 148 2M60 -40C62 -26 58 -12 60 4M112 -38C114 -24 110 -10 112 4','none','#fbfcf2',4,stroke_opacity=.75)
    return o
def hills():
    r=random.Random(6)
    D=lin('tileFar',[(0,'#8ea5ab'),(1,'#b9c8c6')])+lin('wallFar',[(0,'#eef0e4'),(1,'#dbe3da')])+lin('range',[(0,'#b5c5c5'),(1,'#e4e8da')])
    D+=lin('stone',[(0,'#bcc9bd'),(.5,'#a0b4ac'),(1,'#86a09e')],0,0,.5,1)+lin('stoneDark',[(0,'#93a9a4'),(1,'#76918f')],0,0,.4,1)+lin('curl',[(0,'#c6d0c2'),(1,'#88a19f')],0,0,.6,1)
    D+=lin('moss',[(0,'#a8bd76'),(1,'#6f9867')])+rad('pearl',[(0,'#ffffff'),(.5,'#fff3c8'),(1,'#f0cf8c')],.35,.35,.75)+rad('glow',[(0,'#fff0b4',.9),(.5,'#fff0b4',.3),(1,'#fff0b4',0)])
    D+=lin('mist',[(0,'#eceddd',0),(.5,'#eceddd',.25),(1,'#f1f1e2',.92)],0,220,0,348,True)
    b=''
    hs=[292,280,262,250,268,288,300,290,270,276,294,302,284,258,246,262,284,298,304,300]
    pts=[(i*W/20,hs[i]) for i in range(20)]; ext=[(a-W,c) for a,c in pts[-3:]]+pts+[(a+W,c) for a,c in pts[:4]]
    b+=p(smooth(ext)+f'V{HZ}H-300z','url(#range)',fill_opacity=.8)+'\n'
    # the drowned quarter: roofs and gables, each sunk a little differently
    o=''; mir=''
    for x,y,w,h,k,t in((30,332,34,84,3,-2),(112,334,58,40,0,3),(186,332,28,62,2,-5),(560,333,60,44,0,-4),(638,331,36,96,3,2),(706,334,52,36,0,4),(792,332,30,70,2,0),(880,334,64,46,0,-3),(962,331,38,100,3,-3),(1040,333,56,38,0,2),(1112,332,28,64,2,5),(1290,334,62,44,0,3),(1368,331,34,88,3,3),(1440,334,52,38,0,-4)):
        q=gable(x,y,w,h,k,t) if k else farroof(x,y,w,h,t); o+=wrap(q,x-w*1.2,x+w*1.2)
        mir+=f'M{n(x-w*.95)} {HZ+6}h{n(w*1.9)}l{n(-w*.2)} {n(h*.5)}H{n(x-w*.75)}z'
    # leaning pagoda, only its upper floors are dry
    u='';yy=10
    for i,w in enumerate((56,48,40,32)):
        h=27-i*2; u+=p(f'M{n(-w*.6)} {yy}V{yy-h}H{n(w*.6)}V{yy}z','url(#wallFar)')+p(''.join(f'M{n(a-4)} {yy-3}v-12q4 -6 8 0v12z' for a in(-w*.32,0,w*.32)),'#8fa5a8',fill_opacity=.8); yy-=h-2
        u+=p(f'M{-w-4} {yy-7}Q{n(-w*.7)} {yy-4} {n(-w*.5)} {yy-16}H{n(w*.5)}Q{n(w*.7)} {yy-4} {w+4} {yy-7}Q{n(w*.7)} {yy+6} 0 {yy+6}Q{n(-w*.7)} {yy+6} {-w-4} {yy-7}z','url(#tileFar)'); yy-=14
    u+=p(f'M0 {yy}v-30','none','#8ea5ab',4)+circ(0,yy-12,6).join(('<path d="','" fill="#a9bab6"/>'))
    o+=g(u,1206,330,1.06,None,7); mir+=f'M1150 {HZ+6}h112l-4 90h-70z'
    b+=o+f'<rect y="220" width="{W}" height="{HZ-220}" fill="url(#mist)"/>\n'
    b+=p(mir,'#8fadad',fill_opacity=.25)+'\n'
    b+=p('M392 392C376 410 384 436 400 444H552C572 430 574 408 566 392zM270 396C300 404 440 410 470 424C420 436 320 430 292 420C270 414 262 402 270 396z','#88a6a6',fill_opacity=.32)
    b+=g(dragon(),264,386,.98)
    # the waterline hides the neck's end
    b+=p('M370 385Q470 396 580 385V446H370z','url(#line)')
    D+=lin('line',[(0,'#c2d4ce'),(.25,'#b9cfca',.8),(1,'#b9cfca',0)])
    b+=p(lens(470,387,112,4)+lens(330,394,34,2.4)+lens(432,400,60,2.4)+lens(540,402,40,2),'#fbfcf0',fill_opacity=.9)
    d=''
    for k in range(70):
        y=HZ+8+(k%13)*8+r.uniform(-2,2); w=r.uniform(18,46)*(.7+(y-HZ)/130); x=r.uniform(0,W)
        if not 250<x<600: d+=lens(x,y,w,1.6)+(lens(x-W,y,w,1.6) if x+w>W else lens(x+W,y,w,1.6) if x<w else '')
    b+=p(d,'#f6f7ea',fill_opacity=.5)
    save('canal-2-hills',D,b,'roofs of the drowned quarter and the stone dragon that still holds its pearl')

EDGE='#5f7880'
def window(x,y,w,h): return f'<rect x="{n(x)}" y="{n(y)}" width="{n(w)}" height="{n(h)}" rx="3" fill="url(#lit)" stroke="#8a6a50" stroke-width="2.600"/>'+p(f'M{n(x+w/3)} {n(y)}v{n(h)}M{n(x+w*2/3)} {n(y)}v{n(h)}M{n(x)} {n(y+h/2)}h{n(w)}','none','#a9825e',1.7)
def brolly(x,y,r,c,line,rot=0):
    """open paper umbrella seen from outside, its tip up"""
    o=p(f'M{-r} 0C{n(-r*.92)} {n(-r*.5)} {n(-r*.4)} {n(-r*.7)} 0 {n(-r*.74)}C{n(r*.4)} {n(-r*.7)} {n(r*.92)} {n(-r*.5)} {r} 0Q{n(r*.8)} {n(-r*.14)} {n(r*.6)} {n(r*.03)}Q{n(r*.4)} {n(-r*.12)} {n(r*.2)} {n(r*.04)}Q0 {n(-r*.1)} {n(-r*.2)} {n(r*.04)}Q{n(-r*.4)} {n(-r*.12)} {n(-r*.6)} {n(r*.03)}Q{n(-r*.8)} {n(-r*.14)} {-r} 0z',c,line,2.6)
    o+=p(f'M0 {n(-r*.74)}Q{n(-r*.5)} {n(-r*.5)} {n(-r*.6)} 0M0 {n(-r*.74)}Q{n(-r*.18)} {n(-r*.4)} {n(-r*.2)} 0M0 {n(-r*.74)}Q{n(r*.18)} {n(-r*.4)} {n(r*.2)} 0M0 {n(-r*.74)}Q{n(r*.5)} {n(-r*.5)} {n(r*.6)} 0','none',line,1.6,stroke_opacity=.55)
    o+=p(f'M{n(-r*.84)} {n(-r*.24)}Q0 {n(-r*.62)} {n(r*.84)} {n(-r*.24)}','none','#fff6e0',2.6,stroke_opacity=.8)+p(f'M0 {n(-r*.74)}v-7','none',line,3.4)
    return g(o,x,y,1,None,rot)
def horsehead(x,w,y,steps,h,flip=1):
    """white end wall with stepped, tiled top; returns wall and caps"""
    d=f'M{-w} 8'; caps=''; u=w/steps
    tops=[y-h*i/steps for i in range(steps)]
    for i,t in enumerate(tops): d+=f'V{n(t)}H{n(-w+u*(i+1))}'
    for i,t in reversed(list(enumerate(tops))): d+=f'V{n(t)}H{n(w-u*i)}'
    d+='V8z'
    for s in(-1,1):
        for i,t in enumerate(tops):
            a,e=s*(w-u*i+6),s*(w-u*(i+1)); caps+=f'M{n(a+s*3)} {n(t-12)}Q{n(a-s*6)} {n(t-4)} {n(e)} {n(t-5)}V{n(t+3)}H{n(a-s*2)}z'
    return p(d,'url(#wall)','#8a9a98',2.6)+p(caps,'url(#tile)',EDGE,2.4)
def townhouse(x,y):
    """upper floor of a merchant's house, the lower one is under water"""
    o=el(0,8,158,9,'#7fa0a0',fill_opacity=.35)
    o+=p('M-96 6V-72H110V6z','url(#wall)','#8a9a98',2.6)
    o+=p('M-84 6V-20H102V6z','#d9c7a8','#a08a6a',2.2)+p(''.join(f'M{a} 6v-26' for a in range(-70,102,14)),'none','#b59d78',2)
    for a in(-74,-18,38): o+=window(a,-62,44,36)
    o+=p('M-92 6V-72M-24 6V-72M32 6V-72M104 6V-72','none','#7d5a44',7)+p('M-93 6V-72M-25 6V-72M31 6V-72M103 6V-72','none','#b98a66',3)
    o+=roof(8,-70,142,56,84,'url(#tile)',EDGE,'#e6ebe4',14,13,2.8,'#dfe7e2')
    o+=g(horsehead(0,38,-92,3,52),-106,0)+f'<circle cx="-106" cy="-84" r="10" fill="#a9bab8" stroke="#8a9a98" stroke-width="2.400"/>'
    o+=lantern(128,-64,.8,glow='url(#glow)')+lantern(92,-64,.6,glow='url(#glow)')
    # flower box, heron on the ridge
    o+=p(scallop([(-78,-22),(-70,-28),(-58,-30),(-46,-30),(-34,-28),(-28,-22)],.5)+'z','#9dbb7c','#6d8f62',2)+p(circ(-68,-27,4)+circ(-54,-30,4.4)+circ(-40,-28,4),'#e98f7c')
    o+=p('M60 -128v-15M66 -128v-15','none','#8a7a5c',2.2)+p('M44 -146C50 -158 62 -162 72 -156C78 -162 70 -172 74 -180C78 -186 86 -184 86 -178L98 -174 85 -172C81 -168 88 -158 80 -148C70 -140 54 -140 44 -146z','#fbfaf0','#8a9a98',2.4)+'<circle cx="81" cy="-178" r="1.700" fill="#4a5a60"/>'
    return g(o+p(lens(0,8,140,2.6)+lens(-60,13,50,2),'#fbfcf0',fill_opacity=.9),x,y)
def willow(r,x,y,h,lean):
    o=p(f'M{-9} 4C-6 {n(-h*.4)} {n(lean-8)} {n(-h*.5)} {n(lean-3)} {n(-h*.86)}L{n(lean+5)} {n(-h*.86)}C{n(lean+4)} {n(-h*.5)} 10 {n(-h*.3)} 11 4z','url(#bark)','#7a7258',2.6)
    back='';fr='';lf='';lb=''
    for i in range(19):
        t=(i+.5)/19*2-1; a=lean+t*h*.62; top=-h*(1.06-.34*abs(t)**2.2); l=h*r.uniform(.42,.74)*(1-.2*abs(t)); s=f'M{n(lean)} {n(-h*.84)}Q{n(lean+t*h*.4)} {n(top-h*.12)} {n(a)} {n(top+h*.1)}Q{n(a+t*9)} {n(top+l*.6)} {n(a+t*5-2)} {n(top+l)}'
        L=''
        for j in range(8):
            v=top+h*.08+(l-h*.08)*j/7.4; u=a+t*8*math.sin(j/7*3); L+=leaf(u,v,17,70 if j%2 else 112,.17)
        if i%2: fr+=s; lf+=L
        else: back+=s; lb+=L
    return g(p(back,'none','#93a878',2)+p(lb,'#9db886')+o+p(fr,'none','#87a065',2.2)+p(lf,'url(#leaf)'),x,y)
def bridge(x,y):
    """the crown of an arched bridge, the rest is drowned"""
    o=el(0,8,190,9,'#7fa0a0',fill_opacity=.35)
    o+=p('M-186 8C-130 -10 -84 -52 -40 -64Q0 -74 40 -64C84 -52 130 -10 186 8H92C84 -24 44 -42 0 -42C-44 -42 -84 -24 -92 8z','url(#slab)','#7d908f',3)
    o+=p('M-92 8C-84 -24 -44 -42 0 -42C44 -42 84 -24 92 8','none','#f8f7ea',5.5)+p('M-76 -14l-12 -12M-50 -31l-9 -14M-18 -41l-3 -16M18 -41l3 -16M50 -31l9 -14M76 -14l12 -12M-130 -8l-30 10M130 -8l30 10','none','#9fb0ac',2.2)
    # parapet with little lions
    f=lambda a:-64*math.cos(min(1,abs(a)/186)*math.pi/2)**1.25-6
    xs=list(range(-150,151,50)); o+=p('M'+'L'.join(f'{a} {n(f(a)-17)}' for a in range(-150,151,10)),'none','#8a9a98',8)+p('M'+'L'.join(f'{a} {n(f(a)-17)}' for a in range(-150,151,10)),'none','#eceee2',3.6)
    for a in xs: o+=p(f'M{a-5} {n(f(a)+4)}v-26h10v26z','#e4e8dc','#8a9a98',2.2)+f'<circle cx="{a}" cy="{n(f(a)-27)}" r="6.500" fill="#eef0e4" stroke="#8a9a98" stroke-width="2.200"/>'
    return g(o+p(lens(0,9,84,2.4)+lens(-130,11,46,2)+lens(130,11,46,2),'#fbfcf0',fill_opacity=.9),x,y)
def sampan(x,y,s=1):
    o=el(0,9,104,7,'#7fa0a0',fill_opacity=.4)
    o+=p('M-44 -6L-28 -74','none','#8a6a4c',4)+brolly(-24,-70,52,'url(#oil)','#a8733a',6)
    o+=p('M34 -8V-34Q34 -40 42 -40H62Q70 -40 70 -34V-8z','#c9a06e','#8a6242',2.4)+p('M34 -26h36M52 -40v32','none','#a5794e',2)+p(circ(43,-44,6)+circ(55,-46,6.5)+circ(64,-43,5.5),'#f0a25c','#b0652c',2)
    o+=p('M-108 -26C-92 -10 -74 -6 -56 -6H64C84 -8 98 -16 110 -30L120 -27C110 -4 94 8 72 10H-62C-88 8 -106 -6 -116 -22z','url(#hull)','#7a5638',2.8)+p('M-104 -16C-90 -2 -74 2 -58 2H66C86 0 100 -8 110 -20','none','#ecc994',2.8)
    return g(o+p(lens(0,10,84,2.4)+lens(90,12,30,2),'#fbfcf0',fill_opacity=.9),x,y,s)
def temple(x,y):
    """two roofs of the tower that stood over the market square, with its bell"""
    o=el(0,8,136,9,'#7fa0a0',fill_opacity=.35)+roof(0,8,138,50,76,'url(#tile)',EDGE,None,16,13,2.8,'#dfe7e2')
    o+=p('M-64 -40V-98H64V-40z','#f1efdf','#8a9a98',2.4)+p('M-60 -40V-54H60V-40M-60 -54H60','none','#b5604c',3)+p(''.join(f'M{a} -40v-14' for a in range(-48,60,12)),'none','#b5604c',2.4)
    o+=p('M0 -100v10M-14 -58C-18 -62 -14 -66 -14 -76C-14 -92 14 -92 14 -76C14 -66 18 -62 14 -58z','url(#bell)','#7c6a34',2.6)+p('M-13 -68h26','none','#7c6a34',2)
    o+=p('M-61 -38V-98M61 -38V-98M-30 -54V-98M30 -54V-98','none','#84463a',8)+p('M-62 -38V-98M60 -38V-98M-31 -54V-98M29 -54V-98','none','#cf7a62',3.6)
    o+=roof(0,-95,108,56,36,'url(#tile)',EDGE,'#e6ebe4',16,9,2.8,'#dfe7e2')+p('M-6 -152Q0 -170 6 -152z','#e8b452','#8d5a1c',2)
    o+=lantern(-88,-94,.7,glow='url(#glow)')+lantern(88,-94,.7,glow='url(#glow)')
    return g(o+p(lens(0,9,120,2.6)+lens(-70,14,44,2),'#fbfcf0',fill_opacity=.9),x,y)
def near():
    r=random.Random(14)
    D=lin('tile',[(0,'#a7b9bd'),(.6,'#8299a2'),(1,'#748d97')],0,0,.3,1)+lin('wall',[(0,'#e4e8de'),(1,'#faf8ea')])+lin('lit',[(0,'#ffd995'),(1,'#fff0c8')])+lin('slab',[(0,'#dfe3d6'),(1,'#b4c3be')])
    D+=lin('hull',[(0,'#d9ad78'),(1,'#a87a52')])+lin('oil',[(0,'#ffdc86'),(1,'#eeab52')],0,0,.6,1)+lin('bark',[(0,'#c0b490'),(1,'#9a9072')],0,0,1,0)+lin('leaf',[(0,'#c3d08a'),(1,'#8cb074')])+lin('bell',[(0,'#ecd48a'),(1,'#b0924c')],0,0,1,.3)
    D+=lin('lamp',[(0,'#f79a62'),(.5,'#e5674a'),(1,'#c9503a')],0,0,1,.3)+rad('glow',[(0,'#ffe2a0',.85),(.5,'#ffd596',.3),(1,'#ffd596',0)])
    D+=lin('air',[(0,'#eef0e2',0),(.5,'#eef0e2',.3),(1,'#f2f2e4',.6)],0,356,0,452,True)
    b=p(rain(r,70,10,330,22,48),'none','#f4f6ee',1.8,stroke_opacity=.55)+'\n'
    b+=wrap(townhouse(118,418),-50,290)+'\n'+sampan(622,430,.86)+'\n'
    b+=willow(r,792,392,204,-14)+bridge(860,422)+'\n'+temple(1192,420)+'\n'+sampan(1386,434,.72)+'\n'
    for x in(330,500,1010,1450): b+=p(f'M{x} 440v-34','none','#7a6a58',10)+p(f'M{x-1} 440v-34','none','#c0a684',4.6)+p(lens(x,440,14,2),'#fbfcf0')
    b+=p('M330 412Q280 440 244 414','none','#b09a78',2.4)
    d=''
    for k in range(64):
        x=r.uniform(10,W-10); y=r.uniform(388,442); w=r.uniform(5,12)
        if x<240 or 560<x<690 or 740<x<980 or 1060<x<1440: y=r.uniform(431,441)
        d+=ring(x,y,w)+(ring(x,y,w*.45) if k%2 else '')
    b+=p(d,'none','#fbfcf2',1.5,stroke_opacity=.85)+f'<rect y="356" width="{W}" height="96" fill="url(#air)"/>'
    save('canal-3-near',D,b,'what is left above the water: upper floors, the crown of a bridge, boats')

def ground():
    r=random.Random(5)
    D=lin('quay',[(0,'#f0eee2'),(.3,'#e6e7dd'),(.7,'#dbe0d9'),(1,'#c3cecb')],0,446,0,H,True)+lin('lip',[(0,'#b5c4c1'),(1,'#cfd8d2')])
    b=f'<rect y="440" width="{W}" height="16" fill="url(#lip)"/><rect y="442" width="{W}" height="5" fill="#faf8ec"/><rect y="452" width="{W}" height="{H-452}" fill="url(#quay)"/>\n'
    ys=[452,468,490,520,560,612,680,770]; lite='';dark=''
    for k,(a,c) in enumerate(zip(ys,ys[1:])):
        m=(15,13,12,10,9,8,7)[k]; u=W/m
        for i in range(m):
            x0=(i+(k%2)*.5+r.uniform(-.1,.1))*u; w=u*r.uniform(.84,.95); h=c-a-3; q=min(8,h*.3); d=''
            for dx in(0,-W,W):
                if -w<x0+dx<W: d+=f'M{n(x0+dx+q)} {n(a+1)}h{n(w-2*q)}q{n(q)} 0 {n(q)} {n(q)}v{n(h-2*q)}q0 {n(q)} {n(-q)} {n(q)}h{n(-w+2*q)}q{n(-q)} 0 {n(-q)} {n(-q)}v{n(-h+2*q)}q0 {n(-q)} {n(q)} {n(-q)}z'
            f=r.random()
            if f<.4: lite+=d
            elif f<.66: dark+=d
    b+=p(lite,'#fffdf4',fill_opacity=.28)+p(dark,'#8fa9a9',fill_opacity=.09)+'\n'
    d='';e=''
    for x,y,w,h in((120,486,92,7),(420,528,120,9),(700,476,84,6),(905,556,130,10),(1180,500,100,7),(1400,580,120,10),(240,640,140,11),(760,690,160,13),(1120,660,130,11)):
        for dx in(0,W,-W):
            if -w<x+dx<W+w: d+=lens(x+dx,y,w,h*1.7)+lens(x+dx+w*.5,y+h*.6,w*.5,h); e+=lens(x+dx-w*.1,y-h*.3,w*.5,h*.4)
    b+=p(d,'#c9dad8',fill_opacity=.6)+p(e,'#fcfcf2',fill_opacity=.75)
    save('canal-4-ground',D,b,'wet quay stones: pale, no outlines')
def front():
    r=random.Random(31)
    D=lin('blade',[(0,'#a9c47e'),(1,'#5d8f62')],0,0,.3,1)+lin('dark',[(0,'#5d8870'),(1,'#3d6658')],0,0,.2,1)+lin('oil',[(0,'#ffd67c'),(1,'#e89a44')],0,0,.6,1)+lin('red',[(0,'#f0876a'),(1,'#bf4a3a')],0,0,.6,1)+lin('teal',[(0,'#9fcfc4'),(1,'#4f8f8c')],0,0,.6,1)+lin('pad',[(0,'#9cc08a'),(1,'#5a9074')],0,0,.4,1)+lin('rope',[(0,'#e3c492'),(1,'#b08a5c')])
    b=''
    def iris(x,y,s=1):
        back='';fr=''
        for i in range(9):
            t=i/8-.5; l=t*46; h=30*(1-1.1*abs(t)**1.7)
            d=f'M{n(t*20-3)} 1Q{n(l*.2-3)} {n(-h*.6)} {n(l)} {n(-h)}Q{n(l*.3+5)} {n(-h*.4)} {n(t*20+3)} 1z'
            if i%2: back+=d
            else: fr+=d
        o=el(0,1,26,4,'#4f6a70',fill_opacity=.2)+p(back,'url(#dark)')+p(fr,'url(#blade)','#33584c',1.8)
        for u,v in((-11,-25),(12,-26)): o+=p(f'M{u} {v+6}C{u-9} {v+5} {u-9} {v-3} {u-4} {v-2}Q{u} {v-9} {u+4} {v-2}C{u+9} {v-3} {u+9} {v+5} {u} {v+6}z','#b9aee6','#5d5590',1.8)+f'<circle cx="{u}" cy="{v+1}" r="1.700" fill="#ffe08a"/>'
        return g(o,x,y,s)
    def coil(x,y):
        o=el(0,1,30,5,'#4f6a70',fill_opacity=.22)
        for k,(w,v) in enumerate(((25,-5),(22,-12),(18,-19))): o+=el(0,v,w,7,'url(#rope)',stroke='#7a5a3a',stroke_width=2.2)
        return g(o+el(0,-21,9,3,'#8a6a46')+p('M22 -4Q36 2 46 -3','none','#7a5a3a',6)+p('M22 -4Q36 2 46 -3','none','#dcb988',2.6),x,y)
    for x,q in((26,1),(70,.86),(664,.9),(718,1.02),(1010,.94),(1086,.8),(1330,1)): b+=wrap(iris(x,634,q),x-40,x+40)
    b+=coil(126,634)+coil(1046,636)+'\n'
    # the lowest forty pixels: umbrellas put down to drip between lotus leaves
    for k in range(15):
        x=k*W/15+r.uniform(-12,12); w=r.uniform(50,64); y=772
        b+=wrap(p(f'M{n(x-w)} {y}C{n(x-w)} {n(y-22)} {n(x-w*.4)} {n(y-30)} {n(x)} {n(y-24)}C{n(x+w*.4)} {n(y-32)} {n(x+w)} {n(y-22)} {n(x+w)} {y}z','url(#pad)','#33584c',2.4)+p(f'M{n(x)} {n(y-22)}Q{n(x-w*.4)} {n(y-16)} {n(x-w*.7)} {n(y-6)}M{n(x)} {n(y-22)}Q{n(x+w*.4)} {n(y-16)} {n(x+w*.7)} {n(y-6)}','none','#d5e4b4',2),x-w,x+w)
    for i,(x,t) in enumerate(((60,-8),(262,7),(470,-6),(676,9),(884,-7),(1092,6),(1296,-9),(1460,8))): b+=wrap(brolly(x,776,(52,46,50)[i%3],*((('url(#oil)','#8a5a26'),('url(#red)','#7d2c28'),('url(#teal)','#2f5f62'))[i%3]),t),x-60,x+60)
    b+='\n'
    def hang(s,m):
        o=p('M-6 -10C30 4 80 8 150 2','none','#5a5a40',7)+p('M-6 -10C30 4 80 8 150 2','none','#a9a070',3); back='';fr='';st=''
        for i in range(m):
            x=8+i*138/m; l=r.uniform(64,132)*(1-.35*i/m); st+=f'M{n(x)} 0Q{n(x+8)} {n(l*.5)} {n(x+2)} {n(l)}'; d=''
            k=int(l/13)
            for j in range(k):
                t=(j+1)/k; d+=leaf(x+16*t*(1-t)+2*t,l*t-6,19,62 if j%2 else 118,.16)
            if i%2: back+=d
            else: fr+=d
        o+=p(st,'none','#4f7a58',2)+p(back,'url(#dark)')+p(fr,'url(#blade)','#33584c',1.7)
        return o
    A=hang(1,9); B=hang(1,8)
    b+=wrap(g(A,0,0)+g(B,0,0,-1,1),-160,160)+g(B,752,0,.94)+g(A,748,0,-.94,.94)
    save('canal-5-front',D,b,'irises and rope below the feet, umbrellas at the edge, willow in the upper corners')
if __name__=='__main__':
    sky(); hills(); near(); ground(); front()
