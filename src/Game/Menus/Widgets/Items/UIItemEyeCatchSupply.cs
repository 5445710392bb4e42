namespace Client.Scenes.Menus;

/// <summary>The large view that shows a home skin as a living figure. Its icon stands in for the figure.</summary>
public sealed class UIItemEyeCatchSupply : UIItemEyeCatch
{
    protected override void SetupHomeSkin_(StateStack s)
    {
        NotBuilt.Answer();
        base.SetupHomeSkin_(s);
    }
}
