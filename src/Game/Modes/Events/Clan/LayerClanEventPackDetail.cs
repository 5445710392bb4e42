namespace Client.Scenes.Menus.ClanEvent;

/// <summary>What the draw draws from, and how likely each card is.</summary>
public sealed class LayerClanEventPackDetail : LayerEventPages
{
    protected override string HowToWebViewUrl => "gacha/Gachadetails_{0:D6}";
}
