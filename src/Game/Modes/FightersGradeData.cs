namespace Client.Scenes.Menus;

/// <summary>One difficulty of a fighter's quest.</summary>
public sealed partial class FightersGradeData;
