namespace Client.Scenes.Menus;

/// <summary>What dialogs show about a thing: its picture, its words, its cells and how many of it there are.</summary>
public sealed class RoomThingView : Component
{
    [Scene] private RawImage? _picture;
    [Scene] private Label? _nameLabel, _textLabel, _sizeLabel, _ownedLabel, _storedLabel;

    public void Show(FieldObjectData data, Texture? picture, int stored = -1)
    {
        if (_picture != null) (_picture.Texture, _picture.Enabled) = (picture, picture != null);
        _nameLabel?.Text = data.NameText;
        _textLabel?.Text = data.IsCharacter ? GameData.GetLocalizedText($"MYROOM_COMMENT_{data.ResourceId}") : data.DescriptionText;
        // A paper's picture is just a pattern.
        _sizeLabel?.Text = data.IsCharacter ? ""
            : data.IsMaterial ? GameData.GetLocalizedText(data.Type == FieldObjectType.Floor ? "MYROOM_FLOOR" : "MYROOM_WALLPAPER")
            : string.Format(GameData.GetLocalizedText("MYROOM_SIZE"), data.SizeText.Replace('x', '×'));
        // Nobody lives in two places.
        _ownedLabel?.Text = data.IsCharacter ? "" : string.Format(GameData.GetLocalizedText("MYROOM_OWNED"), GameData.GetItemPossessionCount(data.ResourceId));
        _storedLabel?.Text = stored < 0 ? "" : string.Format(GameData.GetLocalizedText("MYROOM_LEFT"), stored);
    }
}
