using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>The card's picture, and how it turns over.</summary>
public sealed partial class MenuCard
{
    /// <summary>The part that turns.</summary>
    [Scene] private Transform? _deform;
    [Scene] private Image? _cardBack;
    /// <summary>A back for each Fold, by its id.</summary>
    [Scene] private Atlas? _backs;
    [Scene] public float FlipSeconds = 0.15f;

    private IllustHandle? _handle;
    private Action? _onFlipped;
    private Tween? _turn;

    /// <summary>The card's picture has loaded, or can't be loaded.</summary>
    public bool Initialized { get; private set; }
    /// <summary>The back is shown until the card has turned.</summary>
    public bool FlipRequested { get; private set; }
    public bool IsPlayingAnimation => _turn != null;

    /// <summary>Shows the back and turns over as soon as the picture is there.</summary>
    /// <param name="onFlipped">Called once, when the face comes into sight.</param>
    public void RequestFlip(Action? onFlipped = null)
    {
        StopTurn();
        (FlipRequested, _onFlipped) = (true, onFlipped);
        ApplyCardIllust();
    }

    /// <summary>Shows the face at once.</summary>
    public void ResetFlip()
    {
        StopTurn();
        (FlipRequested, _onFlipped) = (false, null);
        ApplyCardIllust();
    }

    /// <summary>Loads the picture again.</summary>
    public void PushStateCoStateInit()
    {
        var (flips, told) = (FlipRequested, _onFlipped);
        GiveBack();
        (FlipRequested, _onFlipped) = (flips, told);
        Take();
    }

    protected override void OnFrame()
    {
        if (!Initialized && _handle is { IsLoading: false }) Arrive();
        if (FlipRequested && Initialized && _turn == null) _turn = Tween.Run(this, 0, 1, FlipSeconds, Ease.InOutSine, Turn, StopTurn);
    }

    private void Take()
    {
        _cardBack?.OverrideSprite = _backs?.Get($"{ModelCard?.ClanId}");
        if (IllustKit != null && ModelCard != null) _handle = CardPictures.Take(IllustKit, ModelCard);
        if (_handle is { IsLoading: false }) Arrive();
        else FlipRequested = true;
        ApplyCardIllust();
    }

    /// <summary>Without a picture the card keeps showing its back.</summary>
    private void Arrive()
    {
        Initialized = true;
        if (_handle?.CardTex == null)
        {
            Log.Info($"Card {Id} has no picture");
            return;
        }

        Dress();
    }

    private void GiveBack()
    {
        StopTurn();
        (Initialized, FlipRequested, _onFlipped) = (false, false, null);
        Undress();
        IllustKit?.ReleaseHandle(_handle);
        _handle = null;
    }

    /// <summary>Halfway, only the edge is visible: there the sides change.</summary>
    private void Turn(float way)
    {
        if (_deform != null) _deform.LocalScale = new(MathF.Max(MathF.Abs(1 - 2 * way), 0.01f), 1, 1);
        if (way < 0.5f || !FlipRequested) return;
        var told = _onFlipped;
        (FlipRequested, _onFlipped) = (false, null);
        ApplyCardIllust();
        told?.Invoke();
    }

    private void StopTurn()
    {
        _turn?.Stop();
        _turn = null;
        if (_deform != null) _deform.LocalScale = Vector3.One;
    }

    private void ApplyCardIllust()
    {
        var face = !FlipRequested && _handle?.CardTex != null;
        GameHelper.SetActive(_cardIllust, face);
        GameHelper.SetActive(_powerLabel, face);
        GameHelper.SetActive(_newIcon, face && ShouldShowNewIcon);
        GameHelper.SetActive(_cardBack, !face);
    }
}
