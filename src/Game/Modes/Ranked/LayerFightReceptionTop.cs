namespace Client.Scenes.Menus;

/// <summary>The home field's tab for fights.</summary>
public sealed partial class LayerFightReceptionTop : LayerHomeBase;
