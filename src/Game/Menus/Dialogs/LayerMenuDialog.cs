namespace Client.Scenes.Menus;

/// <summary>A title, a text and up to three buttons.</summary>
public sealed class LayerMenuDialog : LayerMenuDialogBase;
