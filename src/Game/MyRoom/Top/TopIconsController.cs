namespace Client.Scenes.Menus;

/// <summary>The room's buttons: those of the player's own room, those of a visit, and those around a piece in the hand.</summary>
public sealed class TopIconsController : Component
{
    private const float FollowPace = 22, Margin = 16, UnderBars = 128, OverCard = 268, BelowPiece = 74, AbovePiece = 44, BesidePiece = 12, DimSeconds = 0.2f;
    private static readonly Color RefusedText = new(1, 0.6f, 0.5f);

    /// <summary>The buttons' groups, hidden while the player only looks.</summary>
    [Scene] private SceneObject? _topGroup, _ownGroup, _visitGroup, _placement, _heldCard, _store, _turnIcon, _refused, _myGood;
    [Scene] private SceneObject? _returnMyRoom, _returnToFriends;
    [Scene] private Group? _barsRest;
    [Scene] private Label? _goodLabel, _heldName, _heldText, _heldLeft;
    [Scene] private RawImage? _heldPicture, _flying;
    [Scene] private Transform? _storedAt;
    [Scene] private Emitter? _dust;
    [Scene] private VisitUserInfo? _visitUserInfo;
    [Scene] private Button? _goodButton;

    private ModelMyRoom _model = null!;
    private string _held = "";
    private string _heldWords = "";
    private bool _placing;
    private bool _barsAreGone;
    private bool? _fits;
    private Vector3 _dustAt;
    private float _dustSeconds;
    private Tween? _dimming;

    public bool IsVisitMode { get; private set; }
    /// <summary>The visit began in the list of friends, and leads back there.</summary>
    public bool IsFromFriends { get; set; }
    public UserInfoContainer.Content? VisitUserContent => _visitUserInfo?.Content;

    public void Initialize(ModelMyRoom model)
    {
        _model = model;
        GameHelper.SetActive(_placement, false);
        GameHelper.SetActive(_heldCard, false);
        SetVisitMode(null);
        CloseTopGroup();
        if (_barsRest != null) _barsRest.Alpha = 0;
        GameHelper.SetActive(_barsRest, false);
    }

    public void OpenTopGroup()
    {
        OpenHeaderAndFooter();
        GameHelper.SetActive(_topGroup, true);
    }

    public void CloseTopGroup() => GameHelper.SetActive(_topGroup, false);

    /// <summary>Hides everything but the room.</summary>
    public void HideAll()
    {
        CloseTopGroup();
        CloseHeaderAndFooter();
    }

    private void OpenHeaderAndFooter()
    {
        _barsAreGone = false;
        _model.MenuHeader?.Show(false);
        _model.MenuFooter?.Show(false);
    }

    private void CloseHeaderAndFooter()
    {
        _barsAreGone = true;
        _model.MenuHeader?.Hide();
        _model.MenuFooter?.Hide();
    }

    /// <param name="thing">The thing in the hand.</param>
    /// <param name="left">How many more are in the warehouse; below 0: the thing isn't from there.</param>
    /// <param name="canStore">The thing stood in the room already.</param>
    public void OpenPlacementGroup(FieldObject thing, int left, bool canStore)
    {
        CloseTopGroup();
        _placing = true;
        DimBars(!_barsAreGone);
        GameHelper.SetActive(_placement, true);
        GameHelper.SetActive(_store, canStore && thing is not Room);
        GameHelper.SetActive(_turnIcon, thing is FloorThing);
        GameHelper.SetActive(_heldCard, true);
        // For the room, the name is that of the paper being tried.
        var data = thing is Room ? FieldObjectFactory.CreateData(thing.Id) : thing.Data;
        _heldName?.Text = data.NameText;
        (_heldWords, _fits) = (data.DescriptionText, null);
        ShowWhetherItFits();
        _heldLeft?.Text = left < 0 ? "" : string.Format(DataModel.GameData.GetLocalizedText("MYROOM_LEFT"), left);
        _held = data.ThumbnailName;
        ShowHeld();
        Follow(1);
    }

    public void ClosePlacementGroup()
    {
        _placing = false;
        DimBars(false);
        GameHelper.SetActive(_placement, false);
        GameHelper.SetActive(_heldCard, false);
        OpenTopGroup();
    }

    /// <summary>Shows the buttons of a visit; null: those of the player's own room.</summary>
    public void SetVisitMode(UserInfoContainer.Content? owner)
    {
        IsVisitMode = owner != null;
        IsFromFriends &= IsVisitMode;
        GameHelper.SetActive(_returnMyRoom, !IsFromFriends);
        GameHelper.SetActive(_returnToFriends, IsFromFriends);
        GameHelper.SetActive(_visitGroup, IsVisitMode);
        GameHelper.SetActive(_ownGroup, !IsVisitMode);
        GameHelper.SetActive(_myGood, !IsVisitMode);
        if (owner == null) return;
        _visitUserInfo?.SetupDirect(owner, _model.SpritePool);
        _goodButton?.Interactable = !owner.IsGood;
    }

    public void SetMyGoodCount(int count) => _goodLabel?.Text = $"{Math.Min(count, ModelMyRoom.GoodViewLimit):n0}";

    public void UpdateOtherGoodCount(int count)
    {
        if (!IsVisitMode) return;
        _visitUserInfo?.UpdateGoodCount(count);
        _goodButton?.Interactable = false;
    }

    public void UpdateFriendRequest() => _visitUserInfo?.UpdateButton((int)UserInfoContainer.FriendState.Requested);
    public void UpdateFriended() => _visitUserInfo?.UpdateButton((int)UserInfoContainer.FriendState.Friend);

    /// <summary>Called once a frame, after everything has moved.</summary>
    public void UpdateIcons()
    {
        if (_dustSeconds > 0)
        {
            _dustSeconds -= Clock.Delta;
            _dust!.Transform.AnchoredPosition = OnScreen(_dustAt);
        }

        if (!_placing) return;
        Follow(1 - MathF.Exp(-Clock.Delta * FollowPace));
        if (_heldPicture?.Enabled == false) ShowHeld();
        ShowWhetherItFits();
    }

    /// <summary>Says on the card, over an occupied place, why the tick does nothing.</summary>
    private void ShowWhetherItFits()
    {
        var fits = _model.SelectedObj?.EnablePlacement != false;
        if (_heldText == null || fits == _fits) return;
        _fits = fits;
        _heldText.Text = fits ? _heldWords : DataModel.GameData.GetLocalizedText("MYROOM_NO_PLACE");
        _heldText.Color = fits ? Color.White : RefusedText;
        GameHelper.SetActive(_refused, !fits);
    }

    /// <summary>Shows the held thing's picture, which may come a moment later.</summary>
    private void ShowHeld()
    {
        var picture = _model.TextureMap[_held];
        if (_heldPicture != null) (_heldPicture.Texture, _heldPicture.Enabled) = (picture, picture != null);
    }

    /// <summary>Raises paper dust where a thing was put down.</summary>
    public void Puff(Vector3 place)
    {
        if (_dust == null) return;
        (_dustAt, _dustSeconds) = (place, 0.7f);
        _dust.Transform.AnchoredPosition = OnScreen(place);
        _dust.Play();
    }

    /// <summary>A thing goes into the warehouse: its picture flies to where it can be found again.</summary>
    public void FlyToArchive(FieldObject thing)
    {
        const float seconds = 0.35f, hop = 90;
        var picture = _model.TextureMap[thing.Data.ThumbnailName];
        if (_flying == null || _storedAt == null || picture == null) return;
        var (from, to, t) = (OnScreen(thing.Transform.Position), _storedAt.AnchoredPosition, _flying.Transform);
        _flying.Texture = picture;
        GameHelper.SetActive(_flying, true);
        Tween.Run(_flying, 0, 1, seconds, Ease.Linear, part =>
        {
            t.AnchoredPosition = Vector3.Lerp(from, to, part * part) + new Vector3(0, hop * MathF.Sin(part * MathF.PI), 0);
            t.LocalScale = new(1 - part * 0.6f);
        }, () => GameHelper.SetActive(_flying, false));
    }

    private Vector3 OnScreen(Vector3 place) => new(_model.WorldToMainCameraScreenPosition(place) - Screen.Size / 2, 0);

    /// <summary>The bars are dimmed while something is held, and take no taps.</summary>
    private void DimBars(bool dim)
    {
        if (_barsRest == null) return;
        _dimming?.Stop();
        if (dim) GameHelper.SetActive(_barsRest, true);
        _dimming = Tween.Run(_barsRest, _barsRest.Alpha, dim ? 1 : 0, DimSeconds, Ease.Linear, alpha =>
        {
            _barsRest.Alpha = alpha;
            if (alpha <= 0 && !dim) GameHelper.SetActive(_barsRest, false);
        });
    }

    /// <summary>Keeps the buttons below the piece, but never outside the screen or under the bars.</summary>
    private void Follow(float part)
    {
        if (_placement == null) return;
        var t = _placement.Transform;
        var (at, half) = (_model.SelectedObjScreenPosition, t.Box.Size / 2);
        if (_model.SelectedObj is Room) at = new(Screen.Width / 2f, OverCard);
        var (low, high) = (OverCard + half.Y, Screen.Height - UnderBars - half.Y);
        var y = at.Y - BelowPiece - half.Y;
        if (_model.SelectedObj is { } held and not Room)
        {
            // A rug reaches far to the front and to the back.
            float[] edges = [.. held.Corners.Select(corner => _model.WorldToMainCameraScreenPosition(corner).Y)];
            y = MathF.Min(y, edges.Min() - BesidePiece - half.Y);
            // Near the lower edge the buttons would cover the piece: then they float above.
            if (y < low)
            {
                var top = _model.WorldToMainCameraScreenPosition(held.Transform.Position + Vector3.UnitY * held.Height).Y;
                y = MathF.Max(top + AbovePiece, edges.Max() + BesidePiece) + half.Y;
            }
        }

        var place = new Vector2(Math.Clamp(at.X, Margin + half.X, Screen.Width - Margin - half.X), Math.Clamp(y, low, high));
        var wanted = new Vector3(place - Screen.Size / 2, 0);
        t.AnchoredPosition = Vector3.Lerp(t.AnchoredPosition, wanted, part);
    }
}
