using Plinth.Media.Middleware;

namespace Client.Scenes.Menus;

/// <summary>What the room's screens open.</summary>
public partial class ModelMyRoom
{
    private const int LongestName = 30;

    /// <summary>The room's questions have one button for yes; everything else is no.</summary>
    public static bool IsDialogResultOK(Answer answer) => answer.Button is DialogButtonId.Button1 or DialogButtonId.Button2;

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="presetName">A row of content/dialogs.</param>
    /// <param name="insertBody">Put before its text.</param>
    public static Answer PushStateShowDialog(StateStack s, IOpener from, string presetName, string insertBody = "")
    {
        if (GameData.DialogPresetTable?[presetName] is not { } preset)
        {
            Log.Warn($"There is no dialog preset '{presetName}'");
            return new();
        }

        var texts = DialogTexts.Of(preset);
        if (!SystemUI.Note(preset, null)) return LayerDialog.Open(s, from, texts with { Body = insertBody + texts.Body });
        SoundManager.PlayCommon("pop_up");
        return new();
    }

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="question">Ids of its title and text.</param>
    /// <param name="defaultInputText">The present name.</param>
    public static Answer PushStateShowInputDialog(StateStack s, IOpener from, DialogTexts question, string defaultInputText) =>
        LayerInputDialog.Open(s, from, new()
        {
            TitleText = GameData.GetLocalizedText(question.Title),
            BodyText = GameData.GetLocalizedText(question.Body, LongestName),
            DefaultInputText = defaultInputText,
            CharacterLimit = LongestName,
        });

    /// <param name="s">The caller's stack.</param>
    /// <param name="from">The caller.</param>
    /// <param name="content">From the warehouse or the shop.</param>
    public static Answer PushStateShowFurnitureDetail(StateStack s, IOpener from, object content) => LayerMyRoomFurnitureDetail.Open(s, from, content);

    /// <summary>
    /// Goes back to the screen that asked for something: see <see cref="ResponseFromLayer.ReTransitionLayerName"/>. Without a name it opens nothing.
    /// </summary>
    public static void PushTransitionLayer(StateStack s, IOpener from, string layerName, object? param)
    {
        switch (layerName)
        {
            case "MyRoom_Warehouse": LayerWarehouse.Open(s, from, comesBack: param is true); break;
            case "MyRoom_Shop": LayerMyRoomShop.Open(s, from); break;
            case "MyRoom_MySet": LayerMySet.Open(s, from); break;
            case "MyRoom_CharacterSelection": LayerCharacterSelection.Open(s, from); break;
            case "MyRoom_Visit": LayerVisit.Open(s, from, param as VisitWish ?? new(IsRandom: false, IsFromMyRoom: true)); break;
        }
    }
}
