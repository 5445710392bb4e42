namespace Client.Scenes.Menus;

/// <summary>What the text dialog is opened with.</summary>
/// <param name="characterLimit">0 for none.</param>
public sealed class InputDialogArgv(string titleText, string bodyText, SceneLayerMap? layerMap, TextKind contentType, string defaultInputText, string subText, int characterLimit)
{
    public string TitleText { get; set; } = titleText;
    public string BodyText { get; set; } = bodyText;
    public SceneLayerMap? LayerMap { get; set; } = layerMap;
    public TextKind ContentType { get; set; } = contentType;
    public string DefaultInputText { get; set; } = defaultInputText;
    public string SubText { get; set; } = subText;
    public int CharacterLimit { get; set; } = characterLimit;

    public void SetBodyText(string text) => BodyText = text;
}
