namespace Client.Scenes.Menus;

/// <summary>The common one.</summary>
public sealed class LayerMenuInputDialog : LayerMenuInputDialogBase;
