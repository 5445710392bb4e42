using Client.DataModel.Tables;
using Plinth.AssetBundles;

namespace Client.Scenes.Menus;

/// <summary>A title of the manual; paragraphs and pictures unfold below it.</summary>
public sealed class UIHelpDescItem : HelpFold
{
    private readonly List<SceneObject> _contents = [];
    private readonly List<(RawImage Image, string Name)> _pictures = [];

    [Scene] public Label? TitleLabel;
    [Scene] public SceneObject? HorizonImage, ContentsLabelPrefab, ContentsImagePrefab;

    public long TextId { get; private set; }
    protected override IEnumerable<SceneObject> Inside => _contents;

    public void SettingHelpDesc_(HelpTextRecord text)
    {
        (TextId, TitleLabel!.Text) = (text.Id, GameData.GetLocalizedText(text.NameId));
        _contents.Add(HorizonImage!);
        foreach (var piece in GameData.HelpTextGroupTable!.Records.Where(piece => piece.TextGroupId == text.TextGroupId).OrderBy(piece => piece.Order))
        {
            if (piece.DescId != "") Copy(ContentsLabelPrefab).Get<Label>()!.Text = GameData.GetLocalizedText(piece.DescId);
            if (piece.DescName != "") _pictures.Add((Copy(ContentsImagePrefab).Get<RawImage>()!, piece.DescName));
        }
    }

    /// <summary>Unfolds or folds the text. Its pictures load only now, so that nobody waits for pictures they don't look at.</summary>
    public void Show()
    {
        Turn();
        // A picture that can't be loaded stays empty.
        foreach (var (image, name) in _pictures)
            if (image.Texture == null)
                Run(AssetBundleManager.CoTake<Texture>(GameData.DescNameToBannerAssetName(name), name, picture => image.Texture = picture));
    }

    [SceneCall]
    public void OnClickedTitle()
    {
        if (!TweenRotating) Show();
    }

    private SceneObject Copy(SceneObject? template)
    {
        var copy = World.Copy(template!);
        copy.Transform.SetParent(Transform, false);
        copy.Active = false;
        _contents.Add(copy);
        return copy;
    }
}
