namespace Client.Scenes.Menus;

/// <summary>
/// How menus move: to other scenes, to screens over screens, to dialogs. Each method pushes onto the caller's stack, which continues when all has ended.
/// One file per subject: Scenes, Layers, Fades, Changes, Header, Dialogs, Items, Decks, Packs, Stamina, Loaders, Support.
/// </summary>
public static partial class MenuStateDelegates;
