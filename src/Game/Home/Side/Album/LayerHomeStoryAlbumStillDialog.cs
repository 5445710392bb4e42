namespace Client.Scenes.Menus;

/// <summary>The boss behind a season's cards, in full light.</summary>
public sealed class LayerHomeStoryAlbumStillDialog : LayerMenuDialogBase
{
    private const string Description = "STORYALBUM_DIALOG_STILL_DESCRIPTION";

    [Scene] private RawImage? _stillImage;
    [Scene] private Label? _descriptionLabel;

    private TextureMap? _pictures;

    public long EventId { get; private set; }

    public static Answer Open(StateStack s, IOpener from, long eventId) =>
        WayIn.Dialog<LayerHomeStoryAlbumStillDialog>(s, from, new("Home_StoryAlbumStillDialog", "Home_StoryAlbum"), eventId, from.Opener.Model!.TextureMap);

    /// <param name="argv">Answer, camera, the event, and the map that keeps its picture.</param>
    public override void Initialize(object?[]? argv)
    {
        base.Initialize(argv);
        (EventId, _pictures) = (argv.SafeGetElementAt(2) as long? ?? 0, argv.SafeGetElementAt(3) as TextureMap);
        CloseId = BackKeyId = DialogButtonId.Button1;
        _descriptionLabel?.Text = GameData.GetLocalizedText(Description, GameData.GetLocalizedText(GameData.SeasonEventTable?[EventId]?.EventNameId));
        Open();
        Fsm.Push(CoLoadClearStillImage(Fsm));
    }

    private IEnumerator CoLoadClearStillImage(StateStack s)
    {
        if (_pictures == null) yield break;
        var picture = GameData.SeasonEventIdToClearStillAssetBundleName(EventId);
        MenuStateDelegates.PushStateBundleLoader<Texture>(
            s, [picture], static name => name[(name.LastIndexOf('/') + 1)..], _pictures.ContainsKey, (name, texture) => _pictures.Add(name, texture));
        yield return null;
        _stillImage?.Texture = _pictures[picture];
    }
}
