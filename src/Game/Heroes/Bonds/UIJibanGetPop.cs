namespace Shanmen.Game.Heroes;

/// <summary>Tells that a bond between two heroes has been made.</summary>
public sealed class UIJibanGetPop : UIBase, IGalleryScreen
{
    const int LongestLine = 20;

    [Node] Button closeBtn, yesBtn;
    [Node] HeroFrame photo1, photo2;
    [Node] Label jibanName, desName;

    protected override void Wake()
    {
        closeBtn.Clicked += Hide;
        yesBtn.Clicked += Hide;
    }

    public void Init(JiBanList bond)
    {
        photo1.Fill(bond.Owner().Row);
        photo2.Fill(bond.Partner().Row);
        jibanName.Text = bond.Name;
        desName.Text = bond.Text(LongestLine);
    }

    void IGalleryScreen.FillForGallery() => Init(StaticData.Rows<JiBanList>()[0]);
}
