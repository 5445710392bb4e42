namespace Client.Scenes.Menus;

/// <summary>The fighters' screens, each alone.</summary>
internal static class MadeUpFighters
{
    [MadeUp("Home_FighterList")]
    private static void List(StateStack s, SceneLayerBase from, ModelHome m) =>
        ((LayerHomeBase)from).PushStateCharacterFight(s, null);
}
