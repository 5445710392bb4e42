namespace Client.Scenes.Menus;

/// <summary>The running events, each with its own picture if it has one.</summary>
public sealed partial class LayerHomeTop
{
    private static readonly (string Kind, Func<long> Held)[] Events =
    [
        ("clanevent", EventHelper.GetCurrentHoldClanEventId),
        ("seasonevent", EventHelper.GetCurrentHoldSeasonEventId),
        ("elementalevent", EventHelper.GetCurrentHoldElementalEventId),
    ];

    // The buttons in the order of the events.
    [Scene] private Button[] _eventButtons = [];
    [Scene] private RawImage[] _eventButtonImages = [];
    [Scene] private SceneObject[] _eventButtonLockIconObjects = [];
    [Scene] private Color _grayoutColor = new(0.44f, 0.44f, 0.44f, 1);

    private EventPictures? _pictures;

    /// <summary>Fetches the running events' pictures before the buttons are visible.</summary>
    public static IEnumerator CoFetchPictures(ModelHome model)
    {
        for (var i = 0; i < Events.Length; i++)
            if (Held(i) is not 0 and var id) yield return EventPictures.CoFetch(model, PictureOf(i, id));
    }

    /// <summary>At first the buttons show the general picture of their kind of event, which stays if the event has none of its own.</summary>
    private void ShowEvents()
    {
        _pictures ??= new(Model!, GetSubSm(0));
        var isOpen = TutorialConditions.IsSceneOpend(TutorialScene.EventBanner);
        for (var i = 0; i < _eventButtons.Length; i++)
        {
            var id = Held(i);
            GameHelper.SetActive(_eventButtons[i], id != 0);
            GameHelper.SetActive(_eventButtonLockIconObjects[i], !isOpen);
            _eventButtonImages[i].Color = isOpen ? Color.White : _grayoutColor;
            if (id != 0) _pictures.Show(_eventButtonImages[i], PictureOf(i, id));
        }
    }

    /// <summary>The running event; 0: none. Beginners don't see any yet: one thing at a time.</summary>
    private static long Held(int kind) => Server.Common.gv.Instance?.My?.Fg > 0 ? Events[kind].Held() : 0;

    private static string PictureOf(int kind, long id) => $"{Events[kind].Kind}/btn{id},button{id}";
}
