namespace Client.Scenes.Menus;

/// <summary>Each of the fighters' screens on its own.</summary>
internal static class MadeUpFighters
{
    [MadeUp("Home_FighterList")]
    private static void List(StateStack s, SceneLayerBase from, ModelHome m) =>
        ((LayerHomeBase)from).PushStateCharacterFight(s, null);
}
