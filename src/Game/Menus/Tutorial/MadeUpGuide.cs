namespace Client.Scenes.Menus;

/// <summary>The guide's screens, as its sub-steps open them.</summary>
internal static class MadeUpGuide
{
    private const long Word = 201;

    [MadeUp("Tutorial_InputName")]
    private static void InputName(StateStack s, IOpener from) => LayerTutorialInputName.Open(s, from, Word);

    [MadeUp("Tutorial_Instruction")]
    private static void Instruction(StateStack s, IOpener from) => LayerTutorialInstruction.Open(s, from, Word);
}
