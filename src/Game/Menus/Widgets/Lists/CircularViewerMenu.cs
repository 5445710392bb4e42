namespace Client.Scenes.Menus;

/// <summary>The usual list: rows end to end in a scroll area.</summary>
public sealed class CircularViewerMenu : CircularViewerScroll;
