using Plinth.Media.Middleware;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The figure that walks round the board, and says something wherever it stops.</summary>
public sealed class PlayerModel : Component
{
    public const string ModelAssetName = "m3d";

    /// <summary>The figure's walking speed in units per second.</summary>
    private const float Speed = 9;
    private const float Size = 3.4f, Turn = 14, Hop = 0.5f;

    [Scene] private BoardShadow? _shadow;

    private Animator? _player;
    private Vector3 _destination;
    private Playback _squareStopVoicePlayBack;
    private long _eventId;
    private float _angle, _wanted;

    /// <summary>Where the figure is on the board, without its hops.</summary>
    public Vector3 Place { get; private set; }
    public SceneObject? M3dInstance { get; private set; }
    public bool IsArrive => Place == _destination;
    public bool IsPlayingLaughMotion => _player != null && _player.State.Is("laugh");
    public bool IsPlayingSquareStopVoice => VoiceManager.IsPlaying(_squareStopVoicePlayBack);

    /// <param name="template">Null: the figure is invisible.</param>
    /// <param name="eventId">The event, which chooses the figure's voice.</param>
    public void Initialize(SceneObject? template, long eventId)
    {
        Reset();
        _eventId = eventId;
        if (template == null) return;
        M3dInstance = World.Copy(template, Transform);
        GameHelper.SetActive(M3dInstance, true);
        (M3dInstance.Transform.LocalPosition, M3dInstance.Transform.LocalScale) = (default, new(Size));
        if (M3dInstance.Transform.Count > 0) _player = M3dInstance.Transform[0].Object.Get<Animator>();
    }

    public void Reset()
    {
        World.Destroy(M3dInstance);
        (M3dInstance, _player) = (null, null);
    }

    /// <summary>Puts the figure there at once.</summary>
    public void Stand(Vector3 place, Vector3 next)
    {
        Place = _destination = Transform.LocalPosition = place;
        Rest(next);
        _angle = _wanted;
        Transform.LocalAngles = new(0, _angle, 0);
    }

    /// <summary>The figure rises out of the sheet; at 0 it hasn't stepped out yet.</summary>
    public void Rise(float way) => Transform.LocalScale = new(MathF.Max(way, 0.001f));

    /// <summary>The figure faces the player, turned a little towards the next square.</summary>
    public void Rest(Vector3 next) => LookAt(Place + new Vector3(Math.Sign(next.X - Place.X) * 0.4f, 0, -1));

    private void LookAt(Vector3 place)
    {
        var way = place - Place;
        if (way.LengthSquared() > 0.01f) _wanted = MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
    }

    /// <summary>1 while the figure walks, 0 when it has come to rest.</summary>
    public void SetSpeed(float value) => _player?.Set("hSpeed", value);

    public void SetDestination(Vector3 place)
    {
        _destination = place;
        LookAt(place);
    }

    /// <summary>Walks on for one frame.</summary>
    public void Moving()
    {
        var way = _destination - Place;
        var step = Speed * Clock.Delta;
        Transform.LocalPosition = Place = way.Length() <= step ? _destination : Place + Vector3.Normalize(way) * step;
    }

    public void SetLaughMotion() => _player?.Trigger("isLaugh");

    /// <summary>The figure hops: something heavy has fallen beside it.</summary>
    public void Shake() =>
        Tween.Run(this, 0, 1, 0.24f, Ease.Linear, way => Transform.LocalPosition = Place + new Vector3(0, Hop * MathF.Sin(way * MathF.PI), 0));

    /// <param name="square">Where the figure stands. A card square that has run out of cards counts as a token square.</param>
    /// <param name="isShowRoulette">The wheel of lanterns is about to turn.</param>
    public void PlaySquareStopVoice(SquareEntity square, bool isShowRoulette)
    {
        // A reset may remove the voices while the figure is still walking.
        if (GameData.SeasonEventTable?[_eventId] is not { } held || !CueManager.ExistsCueSheet(held.CueSheet)) return;
        _squareStopVoicePlayBack = VoiceManager.Play(held.CueSheet, square.SquareEventType switch
        {
            SquareType.Checker => isShowRoulette ? held.CueChecker1 : held.CueChecker2,
            SquareType.Fight => held.CueFight,
            SquareType.SpecialCard => held.CueSPCard,
            SquareType.NormalCard => held.CueNCard,
            SquareType.Forward or SquareType.Return => held.CueChange,
            SquareType.Token => square.TokenVoiceType switch { 1 => held.CueToken1, 2 => held.CueToken2, 3 => held.CueToken3, 4 => held.CueToken4, _ => "" },
            _ => "",
        });
    }

    protected override void OnFrame()
    {
        _shadow?.Fall(Place with { Y = 0 }, 1.1f * Transform.LocalScale.X);
        var off = MathF.IEEERemainder(_wanted - _angle, 360);
        if (MathF.Abs(off) < 0.1f) return;
        _angle += off * MathF.Min(1, Turn * Clock.Delta);
        Transform.LocalAngles = new(0, _angle, 0);
    }
}
