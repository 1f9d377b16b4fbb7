"""the ferry: sunrise over a river between cliffs"""
from lib import *
HZ=338   # where river and sky meet
SHORE=446
def cloud(x,y,w,humps,tails=()):
    """flat-bottomed cloud: a long bar, round humps on it, thin bars trailing beside"""
    d=cap(x,y,w,9)
    for hx,r in humps: d+=f'M{n(x+hx-r)} {n(y)}a{n(r)} {n(r)} 0 0 1 {n(2*r)} 0z'
    for tx,ty,tw,r in tails: d+=cap(x+tx,y+ty,tw,r)
    return d

def sky():
    D=lin('air',[(0,'#7f9fae'),(.16,'#a3b3b0'),(.4,'#eec7a0'),(.62,'#fcd39c'),(.85,'#ffe2ae'),(1,'#fff0cd')])
    D+=lin('river',[(0,'#ffeac0'),(.08,'#f6dcb0'),(.22,'#cfd3bb'),(.3,'#a9c6bd'),(1,'#7fa9a6')])
    D+=rad('halo',[(0,'#fff6d6',.95),(.28,'#ffe7ae',.75),(.6,'#ffd596',.3),(1,'#ffd596',0)])
    D+=lin('sun',[(0,'#f0714c'),(.55,'#f79a5c'),(1,'#ffd98a')])
    D+=lin('cloud',[(0,'#f6dcc0',.95),(.6,'#f9cfa4',.95),(1,'#ee9f7c',.95)])
    D+=lin('cloudFar',[(0,'#fbe3c2',.75),(1,'#f4b692',.75)])
    b=f'<rect width="{W}" height="{HZ}" fill="url(#air)"/>\n'
    b+=wrap(el(250,258,330,250,'url(#halo)'),-80,580)+'\n'
    b+='<g fill="#fff2cc">'+''.join(f'<circle cx="250" cy="258" r="{r}" fill-opacity="{o}"/>' for r,o in((150,.16),(112,.2),(84,.3)))+'</g>\n'
    b+='<circle cx="250" cy="258" r="60" fill="url(#sun)"/>\n'
    # paling moon in the other half
    b+=p('M1010 132c-20 6-32 24-30 44 2 22 20 38 42 38 10 0 20-4 26-10-8 2-18 0-26-4-24-10-32-42-12-68z','#fff6e2',fill_opacity=.8)
    far=[cloud(520,236,150,[(30,12),(62,18),(96,13)],[(-60,12,90,5),(110,10,90,5)]),cloud(820,262,170,[(40,14),(78,20),(112,13)],[(120,11,120,5)]),cloud(1180,250,140,[(30,12),(66,18),(98,12)],[(-90,10,110,5)])]
    b+='<g fill="url(#cloudFar)">'+''.join(p(c,'url(#cloudFar)') for c in far)+'</g>\n'
    near=[(cloud(52,168,170,[(30,18),(66,28),(108,22),(140,13)],[(120,14,130,6),(-70,12,90,6)]),-30,320),
          (cloud(560,150,210,[(36,18),(76,30),(122,36),(168,20)],[(-80,16,150,7),(170,14,120,6)]),400,900),
          (cloud(1080,214,180,[(30,15),(66,24),(104,30),(146,17)],[(-70,14,110,6),(140,14,120,6)]),900,1400),
          (cloud(1330,128,200,[(40,20),(86,34),(130,26),(164,16)],[(-60,15,110,6),(150,14,130,6)]),1200,1640)]
    for c,x0,x1 in near: b+=wrap(p(c,'url(#cloud)'),x0,x1)+'\n'
    # geese in a line
    geese=''.join(f'M{n(x-s)} {n(y-s*.5)}q{n(s*.6)} {n(-s*.25)} {n(s)} {n(s*.5)}q{n(s*.5)} {n(-s*.8)} {n(s*1.1)} {n(-s*.55)}' for x,y,s in((420,214,11),(442,204,10),(462,196,9),(446,226,9),(470,234,8),(480,190,8),(1240,176,11),(1262,166,10),(1282,158,9),(1268,188,9),(1290,196,8)))
    b+=p(geese,'none','#7a6a62',2.6)+'\n'
    # river: the light on it moves with the sun
    b+=f'<rect y="{HZ}" width="{W}" height="{H-HZ}" fill="url(#river)"/>\n'
    r=random.Random(4); d=''; y=HZ+5; i=0
    while y<SHORE+8:
        w=26+ (y-HZ)*.42; d+=lens(250+r.uniform(-10,10),y,w*r.uniform(.7,1.1),2.2+(y-HZ)*.022)
        if i%2: d+=lens(250+r.choice((-1,1))*w*1.3,y+2,w*.35,1.8)
        y+=7+(y-HZ)*.05; i+=1
    b+=p(d,'#fff7dc',fill_opacity=.9)+'\n'
    d='';e=''
    for k in range(70):
        y=HZ+8+ (k%14)*8; x=r.uniform(0,W); w=r.uniform(14,40)*(.6+(y-HZ)/120)
        if 60<abs(x-250) and w<x<W-w:
            if k%3: d+=lens(x,y,w,1.6)
            else: e+=lens(x,y,w,1.8)
    b+=p(d,'#fff4d8',fill_opacity=.5)+p(e,'#7fa3a0',fill_opacity=.35)
    save('ferry-1-sky',D,b,'sky and river: the sun and its light on the water stay together')


ROCKS={ # silhouettes, clockwise from the lower left: across, up
'tower':[(-.62,0),(-.54,.22),(-.5,.42),(-.4,.5),(-.37,.64),(-.34,.82),(-.2,.96),(0,1),(.17,.95),(.27,.8),(.3,.67),(.43,.6),(.49,.42),(.53,.2),(.66,0)],
'lean':[(-.5,0),(-.42,.28),(-.45,.54),(-.53,.72),(-.48,.89),(-.26,1),(0,.975),(.2,.885),(.3,.7),(.35,.5),(.47,.25),(.64,0)],
'horn':[(-.6,0),(-.48,.3),(-.42,.55),(-.3,.78),(-.16,.95),(.02,1),(.15,.92),(.22,.75),(.38,.66),(.46,.5),(.5,.25),(.6,0)],
'block':[(-.56,0),(-.5,.3),(-.5,.6),(-.46,.82),(-.34,.93),(-.12,.965),(.02,1),(.22,.99),(.4,.9),(.47,.74),(.46,.5),(.52,.25),(.62,0)],
'dome':[(-.6,0),(-.52,.4),(-.4,.76),(-.18,.97),(.06,1),(.3,.86),(.46,.5),(.58,0)]}
def rock(kind,x,w,top,flip=False,base=HZ):
    q=ROCKS[kind]
    if flip: q=[(-a,v) for a,v in q][::-1]
    return [(x+a*w,base-v*(base-top)) for a,v in q]
def grooves(r,pts,k,fall=.45,lo=.12):
    """clefts running down from under the top, inside the silhouette"""
    line=spline(pts); xs=[q[0] for q in line]; top=min(q[1] for q in line); base=pts[0][1]; d=''
    mid=[q for q in line if q[1]<base-(base-top)*.35]; x0,x1=min(q[0] for q in mid)+7,max(q[0] for q in mid)-7
    for i in range(k):
        u=x0+(x1-x0)*(i+.5+r.uniform(-.25,.25))/k
        over=[q[1] for q in line if abs(q[0]-u)<5]; y0=(min(over) if over else top)+(base-top)*r.uniform(lo,lo+.14); y1=y0+(base-top)*r.uniform(fall*.6,fall); y1=min(y1,base-12)
        if y1-y0<16: continue
        m=r.uniform(-4,4); b=r.uniform(2.5,5)
        d+=f'M{n(u)} {n(y0)}C{n(u+m+b)} {n(y0+(y1-y0)*.3)} {n(u+m)} {n(y0+(y1-y0)*.7)} {n(u+m)} {n(y1)}C{n(u+m-b)} {n(y0+(y1-y0)*.7)} {n(u+m-b*.6)} {n(y0+(y1-y0)*.3)} {n(u)} {n(y0)}z'
    return d
def growth(r,pts,a,b,size=13,deep=16):
    """bushes hugging the outline from share a to share b of its length, hanging down unevenly"""
    line=spline(pts,step=3); L=walk(line,size); k=len(L); i0,i1=int(a*k),int(b*k); arc=L[i0:i1+1]
    if len(arc)<3: return ''
    inner=[]
    for j in range(len(arc)-1,-1,-1):
        e=math.sin(math.pi*(j+.2)/(len(arc)-.6)); x,y=arc[j]; cx=sum(q[0] for q in arc)/len(arc)
        inner.append((x+(cx-x)*.12,y+deep*max(.1,e)*r.uniform(.55,1.35)))
    d=scallop(arc,.62)+'L'+scallop(inner,.35)[1:]+'z'
    hi=''
    for q in arc[1:-1:2]: hi+=f'M{n(q[0]-size*.42)} {n(q[1]+1)}q{n(size*.3)} {n(-size*.62)} {n(size*.85)} {n(-size*.3)}'
    return p(d,'url(#bush)')+p(hi,'none','#d3dc9a',2)
def clump():
    """far bamboo, 60 high, foot on 0 0: three culms, tufts in the upper half"""
    o='';d=''
    for dx,h,l in ((-10,44,-15),(9,49,17),(0,60,7)):
        mx,my,tx,ty=dx+l*.1,-h*.7,dx+l,-h
        o+=f'M{n(dx*.5)} 0Q{n(mx)} {n(my)} {n(tx)} {n(ty)}'
        for i,t in enumerate((.44,.58,.71,.82,.92,1)):
            u=(1-t)**2*dx*.5+2*(1-t)*t*mx+t*t*tx; v=2*(1-t)*t*my+t*t*ty
            for a in ((66,118) if i%2 else (40,140)): d+=leaf(u,v,15-3*t,a,.2)
    return '<g id="clump">'+p(o,'none','#6f9a63',2)+p(d,'#86a96c')+'</g>'
def hills():
    r=random.Random(11)
    D=lin('rock',[(0,'#f0d6a8'),(.2,'#c6c6a4'),(.52,'#88a89b'),(1,'#5d8886')],0,0,1,.14)
    D+=lin('rockFar',[(0,'#e8d0a8'),(.4,'#bcc3ad'),(1,'#98afa4')],0,0,1,.15)
    D+=lin('mist',[(0,'#ffe9c2',0),(.45,'#ffe9c2',.18),(.85,'#ffe9c2',.74),(1,'#ffedca',.95)],0,150,0,HZ,True)
    D+=lin('mirror',[(0,'#5f948f',0),(.4,'#5f948f',.08),(.85,'#6fa39b',.3),(1,'#7fafa3',.3)],0,90,0,HZ,True)
    D+=lin('range',[(0,'#dcbd9e'),(1,'#fbe2b9')])
    D+=lin('bush',[(0,'#a8bd76'),(.5,'#7ba06a'),(1,'#55845f')],0,0,.6,1)
    D+=lin('fall',[(0,'#fffdf2'),(.8,'#fff6de'),(1,'#fff6de',.3)])
    D+=rad('spray',[(0,'#fffaf0',.95),(1,'#fffaf0',0)])+'\n'+clump()
    b=''; m=''
    hs=[300,268,284,300,316,306,318,300,280,262,286,300,312,292,270,290,308,296,278,300]
    pts=[(i*W/20,hs[i]) for i in range(20)]; ext=[(a-W,c) for a,c in pts[-3:]]+pts+[(a+W,c) for a,c in pts[:4]]
    b+=p(smooth(ext)+f'V{HZ}H-300z','url(#range)')+'\n'
    # kind, x, width, top, flip, growth spans, plumes (share of width, height, lean)
    far=[('dome',-70,130,208,0),('horn',168,96,250,1),('dome',330,90,262,0),('tower',700,170,138,1),('dome',822,100,236,0),('horn',1168,104,196,0),('dome',1430,120,214,0)]
    for k,x,w,top,fl in far:
        q=rock(k,x,w,top,fl); d=smooth(q)+'z'
        b+=wrap(p(d,'url(#rockFar)')+p(d,'url(#mist)','url(#mist)',1.6),x-w,x+w)+'\n'; m+=d+(smooth([(a+W,c) for a,c in q])+'z' if x<w else smooth([(a-W,c) for a,c in q])+'z' if x>W-w else '')
    near=[('lean',18,168,112,1,[(.34,.62)],[(-.2,60,-34),(.02,52,30)]),('tower',106,128,206,0,[(.36,.6),(.16,.25)],[(-.06,44,-24)]),
      ('tower',384,130,196,0,[(.36,.6),(.17,.26)],[(-.04,46,-26)]),('lean',470,140,138,0,[(.33,.6)],[(-.2,50,-30)]),
      ('block',596,190,84,0,[(.3,.66)],[(-.2,56,-34),(.2,60,34)]),('horn',720,140,206,1,[(.4,.62),(.2,.3)],[(.05,40,24)]),
      ('horn',1246,150,116,0,[(.38,.6),(.67,.76)],[(0,52,-30)]),('tower',1400,150,150,1,[(.37,.6),(.17,.25)],[(.03,50,28)]),('dome',1318,84,282,0,[(.3,.7)],[])]
    for k,x,w,top,fl,gr,pl in near:
        q=rock(k,x,w,top,fl); d=smooth(q)+'z'
        o=''.join(use('clump',x+a*w,top+(HZ-top)*.05+8,round(h/60,2),0,l<0) for a,h,l in pl)
        o+=p(d,'url(#rock)')+p(grooves(r,q,3+int(w/30)),'#4f7f7d',fill_opacity=.28)+p(grooves(r,q,3,.5,.2),'#f8e3b8',fill_opacity=.4)
        o+=p(d,'url(#mist)','url(#mist)',1.6)+''.join(growth(r,q,a,c) for a,c in gr)
        b+=wrap(o,x-w,x+w)+'\n'; m+=d+(smooth([(a+W,c) for a,c in q])+'z' if x<w else smooth([(a-W,c) for a,c in q])+'z' if x>W-w else '')
    b+=p('M513 176C521 170 531 170 539 175C536 224 541 282 549 338H509C512 282 517 224 513 176z','url(#fall)')+p('M521 186C520 236 521 284 517 324M530 184C529 238 535 284 537 318','none','#c9dccf',2.2)
    b+=p(scallop([(496,186),(500,174),(510,166),(522,162),(535,161),(547,165),(557,173),(561,186)],.5)+'Q553 178 546 190Q538 180 531 186Q523 178 515 188Q507 180 496 186z','url(#bush)')+p('M506 172q6 -8 13 -5M526 165q7 -6 14 -2M545 172q6 -4 10 2','none','#d3dc9a',2)
    b+=el(529,336,74,17,'url(#spray)')
    b=f'<g transform="translate(0 {n(HZ*1.45)}) scale(1 -.45)">{p(m,"url(#mirror)")}</g>\n'+b
    d=''
    for k in range(84):
        y=HZ+6+(k%13)*8+r.uniform(-2,2); w=r.uniform(22,52)*(.7+(y-HZ)/130); x=r.uniform(0,W)
        d+=lens(x,y,w,1.7)+(lens(x-W,y,w,1.7) if x+w>W else lens(x+W,y,w,1.7) if x<w else '')
    k=b.index('</g>\n')+5; b=b[:k]+p(d,'#f5ecd0',fill_opacity=.42)+'\n'+b[k:]
    save('ferry-2-hills',D,b,'cliffs standing in the river, with what the water shows of them')

def sprays():
    """leafy twigs starting at 0 0: long narrow leaves one after the other, all hanging"""
    A=[(3,-1,30,112),(9,0,36,92),(16,3,36,74),(22,6,32,50)]; B=[(2,0,32,100),(10,2,36,80),(18,7,30,58)]; C=[(0,0,26,124),(7,-1,32,102),(14,0,36,84),(21,4,34,66),(26,8,26,40)]
    o=''
    for i,q in enumerate((A,B,C)):
        dark=''.join(leaf(x-3,y+1,l*.94,a+15,.12) for x,y,l,a in q); lite=''.join(leaf(x,y,l,a,.125) for x,y,l,a in q); x,y=q[-1][:2]
        o+=f'<g id="t{i}">'+p(f'M0 0Q{n(x*.5)} -3 {x} {y}','none','#5d8854',1.6)+p(dark,'#5d8b57')+p(lite,'url(#leaf)')+'</g>'
    return o
def culm(x,y,h,lean,w,tone):
    """one bamboo, thinner towards the top: body, light side, knots"""
    e,c,l=tone; mx,my,tx,ty=x+lean*.12,y-h*.62,x+lean,y-h
    P=lambda t:((1-t)**2*x+2*(1-t)*t*mx+t*t*tx,(1-t)**2*y+2*(1-t)*t*my+t*t*ty)
    side=lambda k:f'M{n(x+k*w)} {n(y)}Q{n(mx+k*w*.72)} {n(my)} {n(tx+k*w*.16)} {n(ty)}'
    q=lambda k:f'Q{n(mx+k*w*.72)} {n(my)} {n(x+k*w)} {n(y)}'
    o=p(side(-.5)+f'L{n(tx+w*.08)} {n(ty)}'+q(.5)+'z',c,e,2.2)+p(side(-.36)+f'L{n(tx)} {n(ty)}'+q(-.08)+'z',l)
    k=int(h/38); kd='';kl=''
    for i in range(1,k):
        t=i/k; u,v=P(t); a=w*(.62-.42*t); kd+=f'M{n(u-a)} {n(v)}q{n(a)} 2.500 {n(2*a)} 0'; kl+=f'M{n(u-a*.7)} {n(v-2.6)}q{n(a*.7)} 2 {n(a*1.4)} 0'
    return o+p(kd,'none',e,2)+p(kl,'none',l,1.4),P
def grove(r,x,y,stems):
    """stems: dx, height, lean, width, depth 0 (far) or 1"""
    T=[('#98b184','#b9ca9b','#d9e0b4'),('#5d8854','#8db267','#d3dd98')]; back='';front=''
    for dx,h,lean,w,z in stems:
        c,P=culm(x+dx,y,h,lean,w,T[z]); t=''; tw=''; m=9 if z else 6
        for i in range(m):
            q=.44+.53*i/(m-1); u,v=P(q); side=1 if (i+int(dx))%2 else -1
            L=(20-13*q)*(1 if z else .7)*r.uniform(.8,1.3); a,c2=u+side*L,v-L*.55
            tw+=f'M{n(u)} {n(v)}Q{n(u+side*L*.4)} {n(v-L*.5)} {n(a)} {n(c2)}'
            s=round((.6+.34*r.random())*(1 if z else .8),2); t+=use(f't{r.randrange(3)}',a,c2,s,side*r.randint(-8,14),side<0)
            if i%2==0: t+=use(f't{r.randrange(3)}',u,v,round(s*.8,2),r.randint(-10,10),side>0)
        u,v=P(1); t+=p(leaf(u,v+4,24,-70 if lean>0 else -110,.14)+leaf(u,v+4,24,-30 if lean>0 else -150,.14),'#8bb168')+use('t1',u,v+2,.74,0,lean<0)
        tw=p(tw,'none',T[z][0],1.6)
        if z: front+=c+tw+t
        else: back+=c+tw+t
    return back+front
def islet(x,y,w):
    o=el(x,y+9,w*1.06,9,'#6f9a92',fill_opacity=.35)+p(lens(x,y+5,w*1.08,6),'#fff6dc',fill_opacity=.7)
    top=[(x-w+2*w*i/14,y-2-w*.14*math.sin(math.pi*(i+.2)/14.4)-(i%3)*2.5) for i in range(15)]
    o+=p(f'M{n(x-w)} {n(y+2)}Q{n(x)} {n(y+12)} {n(x+w)} {n(y+2)}L{n(x+w*.9)} {n(y-8)}H{n(x-w*.9)}z','#e3cb9b','#a98f60',2.2)
    o+=p(scallop(top,.55)+f'Q{n(x)} {n(y+7)} {pt(top[0])}z','url(#grass)','#6f9560',2.4)
    return o
def boat(x,y,s=1):
    o=el(0,24,176,11,'#5f8f8b',fill_opacity=.34)
    # sweep oar at the stern
    o+=p('M-84 -66L-196 18','none','#7d5b3c',7.5)+p('M-84 -66L-196 18','none','#c79d68',3.6)+p('M-178 0L-206 26 -216 22 -190 -2z','#c79d68','#7d5b3c',2.4)
    # inside of the hull, mat roof in three pieces
    o+=p('M-166 -50C-150 -34 -118 -24 -84 -22H84C124 -24 148 -40 164 -62C154 -30 130 -8 104 -2H-112C-142 -8 -158 -26 -166 -50z','#9a7450','#6f4b30',2)
    o+=p('M96 -6L112 -98Q114 -106 126 -104','none','#7d5b3c',6)+p('M96 -6L112 -98Q114 -106 126 -104','none','#d2ab74',2.8)
    for x0,x1,h,c in((-98,-34,64,'url(#mat)'),(22,84,64,'url(#mat)'),(-46,36,76,'url(#mat)')):
        d=f'M{x0} 0V{-h+18}Q{x0} {-h} {x0+18} {-h-2}Q{(x0+x1)/2:g} {-h-8} {x1-18} {-h-2}Q{x1} {-h} {x1} {-h+18}V0z'
        o+=p(d,c,'#84623c',2.8)
        k=(x1-x0)//16; o+=p(''.join(f'M{n(x0+(x1-x0)*i/k)} {-h-1 if 1<i<k-1 else -h+5}V0' for i in range(1,k)),'none','#9a7444',2,stroke_opacity=.6)
        o+=p(f'M{x0+3} {-h*.62:.1f}H{x1-3}M{x0+3} {-h*.3:.1f}H{x1-3}','none','#f3dfae',2,stroke_opacity=.7)
    o+=p('M84 0V-44Q84 -60 72 -64Q98 -60 98 -34V0z','#ffd98f','#84623c',2.6)
    # jars and a basket aft
    o+=p('M-132 -8C-140 -18 -138 -32 -128 -34H-116C-106 -32 -104 -18 -112 -8z','#b9734d','#7c4629',2.6)+p('M-130 -34h16','none','#7c4629',5)+p('M-130 -35h16','none','#d99a6c',2.2)
    # hull
    o+=p('M-166 -50C-158 -26 -140 -10 -112 -6H104C134 -12 154 -32 164 -62L178 -58C174 -22 152 12 120 20H-114C-146 14 -172 -14 -178 -46z','url(#hull)','#6f4b30',3)
    o+=p('M-168 -36C-158 -16 -138 0 -112 4H108C138 0 158 -18 170 -42','none','#e3bb84',3.4)
    o+=p('M-136 12C-120 14 100 14 128 12','none','#7a5335',2.2,stroke_opacity=.6)
    o+=p('M-96 10v6M-40 10v6M20 10v6M80 10v6','none','#6f4b30',2.4,stroke_opacity=.6)
    o+=p(lens(-20,21,150,3)+lens(-150,25,46,2)+lens(150,24,40,2.4),'#fff8e2',fill_opacity=.85)
    o+=lantern(127,-103,.82,glow='url(#glow)')
    # egret on the bow
    o+='<g transform="translate(172 -60) scale(.8) translate(-162 62)">'+p('M158 -60v-20M164 -60v-19','none','#8a7a5c',2.4)
    o+=p('M140 -84C148 -96 164 -98 174 -92C180 -98 172 -110 176 -118C180 -124 188 -122 188 -116L200 -112 187 -110C182 -106 190 -94 182 -84C172 -74 152 -76 140 -84z','#fffdf4','#a79f8c',2.4)+'<circle cx="183" cy="-116" r="1.800" fill="#4a4038"/></g>'
    return g(o,x,y,s)
def house(x,y,s=1):
    """ferry house on stilts"""
    o=el(0,12,150,10,'#5f8f8b',fill_opacity=.32)
    o+=p(''.join(f'M{a} -36V10' for a in(-112,-64,-16,32,80,118)),'none','#6f4b30',10)+p(''.join(f'M{a-1} -36V10' for a in(-112,-64,-16,32,80,118)),'none','#b58a5d',5)
    o+=p(''.join(lens(a,10,14,2.4) for a in(-112,-64,-16,32,80,118)),'#fff8e2',fill_opacity=.9)
    o+=p('M-94 -42V-116H94V-42z','url(#wall)','#9a7444',2.4)
    o+=p('M-44 -42V-92Q-44 -104 -30 -104H30Q44 -104 44 -92V-42z','#ffe0a0','#a5744a',2.6)+p('M-14 -42V-104M14 -42V-104M-44 -84H44','none','#b98a5c',2)
    for a in (-74,74): o+=f'<circle cx="{a}" cy="-80" r="15" fill="#ffe7b4" stroke="#a5744a" stroke-width="2.6"/>'+p(f'M{a} -95v30M{a-15} -80h30','none','#b98a5c',2)
    o+=p('M-98 -42V-116M-50 -42V-116M50 -42V-116M98 -42V-116','none','#84362a',9)+p('M-99 -42V-116M-51 -42V-116M49 -42V-116M97 -42V-116','none','#cf6a50',4.4)
    o+=p('M-134 -46H134V-34H-134z','url(#hull)','#6f4b30',2.8)+p('M-130 -43H130','none','#ecc994',2.4)
    o+=p('M-130 -46V-66M130 -46V-66M-130 -64H-100M-130 -55H-100M100 -64H130M100 -55H130','none','#9c4a35',4)
    o+=roof(0,-112,152,52,62,'url(#tile)','#4d6a70','#f0cf8c',16,11,2.8,'#cfe0cf')
    o+=roof(0,-160,74,30,26,'url(#tile)','#4d6a70','#f0cf8c',10,7,2.6,'#cfe0cf')
    o+=p('M-6 -196Q0 -212 6 -196z','#e8b452','#8d5a1c',2)
    o+=lantern(-128,-114,.74,glow='url(#glow)')+lantern(128,-114,.74,glow='url(#glow)')
    return g(o,x,y,s)
def raft(x,y):
    """bamboo raft with a basket"""
    o=el(0,9,92,6,'#5f8f8b',fill_opacity=.32)
    o+=p('M-86 -10C-92 -4 -90 4 -82 6H78C90 4 98 -6 102 -18L92 -20C88 -12 82 -8 72 -6L-78 -6z','#c9cf95','#71864f',2.6)+p('M-82 0H80C90 -2 94 -10 97 -18','none','#8fa566',2)+p('M-50 -6V6M0 -6V6M50 -6V6','none','#a5744a',4)
    o+=p('M-40 -8L-46 -30H-10L-16 -8z','#dcb47a','#8a6238',2.4)+p('M-44 -22H-12M-42 -15H-14','none','#a97c48',1.8)+p('M-46 -30Q-28 -50 -10 -30','none','#8a6238',2.4)
    o+=p(lens(0,9,80,2.2),'#fff8e2',fill_opacity=.85)
    return g(o,x,y)
def post(x,y,h=46):
    return p(f'M{n(x)} {n(y)}V{n(y-h)}','none','#6f4b30',11)+p(f'M{n(x-1)} {n(y)}V{n(y-h)}','none','#c0946a',5.5)+p(f'M{n(x-5)} {n(y-h*.7)}h10M{n(x-5)} {n(y-h*.58)}h10','none','#f0d9a8',3)+p(lens(x,y,14,2.2),'#fff8e2')
def near():
    r=random.Random(5)
    D=lin('leaf',[(0,'#b7cc7c'),(1,'#76a25f')],0,0,.4,1)+lin('grass',[(0,'#c3cd8a'),(1,'#8fb077')],0,0,.3,1)
    D+=lin('mat',[(0,'#efd9a4'),(.5,'#dcbb80'),(1,'#bf9660')],0,0,.5,1)+lin('hull',[(0,'#d3a470'),(1,'#9a6c47')])
    D+=lin('wall',[(0,'#e9cf9f'),(1,'#fbeac6')])+lin('tile',[(0,'#9dbab3'),(1,'#67888c')],0,0,.4,1)
    D+=lin('lamp',[(0,'#f28a58'),(.5,'#e2603f'),(1,'#c74a30')],0,0,1,.3)+rad('glow',[(0,'#ffdf9a',.75),(1,'#ffdf9a',0)])+rad('haze',[(0,'#fff3d6',.85),(.6,'#fff0d0',.45),(1,'#fff0d0',0)])
    D+='\n'+sprays()
    b=''
    A=grove(r,752,424,[(-58,250,-46,7,0),(-24,300,-20,7,0),(30,286,26,7,0),(70,236,52,7,0),(-40,326,-58,10,1),(-8,352,-26,11,1),(22,330,34,10,1),(54,296,66,10,1)])+islet(752,424,112)
    b+=A+'\n'
    B=grove(r,1470,420,[(-40,262,-40,7,0),(6,300,14,7,0),(44,240,44,7,0),(-20,330,-44,10,1),(16,346,24,11,1),(48,290,58,10,1)])+islet(1470,420,92)
    b+=wrap(B,1300,1680)+'\n'
    b+=boat(296,398)+p('M466 356Q492 398 518 392','none','#b08a5a',2.6)+post(520,432,46)+'\n'
    b+=house(1080,418,1.08)+raft(1290,430)+post(900,430,44)+'\n'
    b+=el(752,430,190,40,'url(#haze)',)+wrap(el(1470,428,170,38,'url(#haze)'),1300,1640)+el(300,436,230,26,'url(#haze)')+el(1090,440,230,30,'url(#haze)')
    save('ferry-3-near',D,b,'on the water: ferry, bamboo islets, ferry house')

def shore(f=0):
    hs=[446,443,447,451,447,443,446,450,452,447,442,445,449,451,447]
    pts=[(i*W/15,hs[i]+f) for i in range(15)]
    return [(a-W,c) for a,c in pts[-3:]]+pts+[(a+W,c) for a,c in pts[:4]]
def ground():
    r=random.Random(8)
    D=lin('sand',[(0,'#efdfb9'),(.06,'#f4e6c4'),(.3,'#f1e0ba'),(1,'#e2cb98')],0,440,0,H,True)
    D+=lin('wet',[(0,'#fffaea',.0),(.5,'#fffaea',.85),(1,'#d9c79c',.9)])
    b=p(smooth(shore(-5))+f'V{H}H-300z','#fffaf0',fill_opacity=.75)+p(smooth(shore(0))+f'V{H}H-300z','#d8c597')+p(smooth(shore(7))+f'V{H}H-300z','url(#sand)')+'\n'
    lite='';dark=''
    for k in range(26):
        y=470+ (k*37)%250; w=r.uniform(70,170); x=r.uniform(0,W); h=r.uniform(4,8)
        for dx in (0,W,-W):
            if -w<x+dx<W+w:
                if k%2: lite+=lens(x+dx,y,w,h)
                else: dark+=lens(x+dx,y,w,h)
    b+=p(lite,'#fbf0d4',fill_opacity=.55)+p(dark,'#e0c994',fill_opacity=.38)+'\n'
    # pebbles and tufts along the water only
    o=''
    for k in range(22):
        x=20+k*68+r.uniform(-20,20); y=460+r.uniform(-3,4); a=r.uniform(4,8)
        o+=el(x,y,a,a*.6,'#cdbf9d' if k%2 else '#dccfae')+el(x-a*.2,y-a*.2,a*.55,a*.25,'#f3ead0')
    b+=o
    save('ferry-4-ground',D,b,'sand: pale, calm, no outlines')
def front():
    r=random.Random(21)
    D=lin('blade',[(0,'#93bd72'),(1,'#4b8056')],0,0,.3,1)+lin('dark',[(0,'#4f7f60'),(1,'#335f4c')],0,0,.2,1)+lin('stone',[(0,'#cfd8cc'),(1,'#8fa39c')],0,0,.4,1)
    b=''
    def tuft(x,y,w,m,h0,ink,z=1):
        """grass on a foot of width w"""
        back='';fr=''
        for i in range(m):
            t=(i+.5)/m-.5; l=t*w*1.1+r.uniform(-5,5)*z; h=h0*(1-1.5*abs(t)**1.7)*r.uniform(.82,1); x0=t*w*.72
            d=f'M{n(x0-4*z)} 1Q{n(x0+l*.12-4*z)} {n(-h*.62)} {n(x0+l)} {n(-h)}Q{n(x0+l*.25+5*z)} {n(-h*.5)} {n(x0+4*z)} 1z'
            if i%2: back+=d
            else: fr+=d
        return wrap(g(p(back,'url(#dark)')+p(fr,'url(#blade)','#2d5140',ink),x,y),x-w*1.2,x+w*1.2)
    def stone(x,w,h): return g(p(f'M{-w} 0C{-w*1.06:.1f} {-h*.6:.1f} {-w*.62:.1f} {-h} {-w*.06:.1f} {-h}C{w*.56:.1f} {-h} {w*1.08:.1f} {-h*.5:.1f} {w} 0z','url(#stone)','#6a7a74',2.2)+p(f'M{-w*.62:.1f} {-h*.55:.1f}Q{-w*.36:.1f} {-h*.8:.1f} {w*.06:.1f} {-h*.78:.1f}','none','#eef2e2',2.2),x,634)
    # small tufts just under the feet: tips at 602, so they show above the skill bar and cover nobody
    for x,w in((18,52),(74,40),(660,38),(716,56),(770,40),(1064,44),(1112,34),(1352,48)): b+=wrap(el(x,633,w*.62,4,'#6b5a35',fill_opacity=.16),x-w,x+w)+tuft(x,633,w,11,31,1.8)
    for x,w,h in((112,17,20),(622,20,22),(1150,18,20),(1310,15,17)): b+=el(x,634,w*1.2,4,'#6b5a35',fill_opacity=.16)+stone(x,w,h)
    b+='\n'
    # the lowest forty pixels
    for k in range(17): b+=tuft(k*W/17+r.uniform(-14,14),772,r.uniform(84,112),11,r.uniform(30,42),2,1.5)
    b+='\n'
    # leaves hanging into the upper corners
    def hang(x,s,flip):
        o=p('M8 -8C26 34 74 62 140 64','none','#2d5140',6)+p('M8 -8C26 34 74 62 140 64','none','#8fb06e',2.6)
        back='';fr=''
        for i,(u,v,l,a) in enumerate(((20,18,66,112),(30,32,76,78),(46,44,72,106),(62,52,84,66),(84,58,74,94),(102,61,80,52),(124,63,66,82),(138,64,74,44),(140,64,60,12),(78,56,58,34),(38,38,52,136),(112,62,58,118))):
            if i%2: back+=leaf(u,v,l,a,.13)
            else: fr+=leaf(u,v,l,a,.13)
        return g(o+p(back,'url(#dark)')+p(fr,'url(#blade)','#2d5140',2.2),x,0,-s if flip else s,s)
    b+=wrap(hang(4,1,False)+hang(-6,.86,True),-160,160)+hang(754,.9,False)+hang(746,1,True)
    save('ferry-5-front',D,b,'reeds below the feet, leaves in the upper corners')
if __name__=='__main__':
    sky(); hills(); near(); ground(); front()
