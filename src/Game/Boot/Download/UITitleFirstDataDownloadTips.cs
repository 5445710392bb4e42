namespace Client.Scenes.Title;

public sealed class TipsInfo
{
    [Scene] public Texture? ImageTexture;
    /// <summary>Ids of texts.</summary>
    [Scene] public string Title = "", Body = "";
}

/// <summary>A page to read during the first download.</summary>
public sealed class UITitleFirstDataDownloadTips : Component
{
    [Scene] public RawImage? TipsImage;
    [Scene] public Label? TitleLabel, BodyLabel;

    public void Setup(TipsInfo info)
    {
        TipsImage?.Texture = info.ImageTexture;
        TitleLabel?.Text = GameData.GetLocalizedText(info.Title);
        BodyLabel?.Text = GameData.GetLocalizedText(info.Body);
    }
}
