namespace Client.Scenes.Menus;

/// <summary>
/// How menus move: to other scenes, to screens over screens, to dialogs. Each pushes onto the caller's stack, which goes on when all of it has ended.
/// A file a subject: Scenes, Layers, Fades, Changes, Dialogs, Items, Pages, Decks, Packs, Stamina, Loaders, Support.
/// </summary>
public static partial class MenuStateDelegates;
