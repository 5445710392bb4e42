namespace Client.Scenes.Menus;

/// <summary>The guide's screens, as its sub-steps open them.</summary>
internal static class MadeUpGuide
{
    private const long Word = 201;

    [MadeUp("Tutorial_InputName")]
    private static void InputName(StateStack s, SceneLayerBase from, ModelMenuBase m) => Open(s, from, m, "Tutorial_InputName");

    [MadeUp("Tutorial_Instruction")]
    private static void Instruction(StateStack s, SceneLayerBase from, ModelMenuBase m) => Open(s, from, m, "Tutorial_Instruction");

    private static void Open(StateStack s, SceneLayerBase from, ModelMenuBase m, string screen) =>
        MenuStateDelegates.PushStateAddSceneLayerSequence(s, from, m.LoadedLayerMap, "scenes/tutorial", screen, false, false, m.ResultDialog, m.UICamera, Word, m.LoadedLayerMap);
}
