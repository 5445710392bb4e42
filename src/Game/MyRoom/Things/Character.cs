using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Somebody who lives in the room: walks from cell to cell, talks, and can be carried about.</summary>
public sealed class Character : FieldObject
{
    private const float StepSeconds = 2, FigureSize = 1.4f;

    /// <summary>The shortest and the longest rest between two walks.</summary>
    [Scene] public Vector2 WaitSeconds = new(5, 10);

    private readonly Timer _rest = new();
    private readonly Behavior<Mover> _walk = new();
    private SDFighterModel _figure = new(null);
    private bool _selected;

    public Speaker? Speaker { get; private set; }
    public bool IsIdle => !_walk.IsRun;

    private sealed class Mover : IBehavior<Mover>
    {
        public Vector3 Position { get; set; }
        public Quaternion Rotation { get; set; } = Quaternion.Identity;

        public void Update(Mover s, Mover e, float ratio)
        {
            Position = Vector3.Lerp(s.Position, e.Position, ratio);
            Rotation = Quaternion.Slerp(s.Rotation, e.Rotation, 1 - MathF.Pow(1 - MathF.Min(1, ratio * 4), 3));
        }
    }

    protected override void SetPlacement(FieldObjectData data)
    {
        _figure = new(Object.All<Animator>(Reach.Below).FirstOrDefault());
        foreach (var model in Transform)
            if (model.Object.All<Animator>(Reach.Below).Any()) model.LocalScale = new(FigureSize);
        Speaker = Object.Get<Speaker>();
        Speaker?.Initialize(data.TalkGroupId, CharacterIdToCueSheetName(data.TalkGroupId), true);
        base.SetPlacement(data);
        var cell = Model.GetBlankFloorBlockIndexRandom();
        if (cell >= 0) UpdatePlacementId(cell);
        MoveTo(PositionFromRootPlacementId);
        FaceCamera();
        _rest.On(WaitSeconds.X, WaitSeconds.Y);
    }

    /// <summary>The sheet with a character's voice for the room; empty if a table doesn't have the character.</summary>
    public static string CharacterIdToCueSheetName(long id) =>
        GameData.CharacterSkinTable?[GameData.CharacterTable?[id]?.SkinId ?? 0] is { } skin
            ? GameData.CharacterVoiceTable?[skin.CharacterVoiceId]?.CueSheetMyroomTalk ?? ""
            : "";

    public override void UpdateBehavior()
    {
        base.UpdateBehavior();
        if (_selected || Speaker?.IsWaiting == true) return;
        var talks = Speaker?.IsPlaying == true;
        if (_walk.IsRun)
        {
            if (talks && !_walk.IsPause)
            {
                _figure.SetSpeed(0);
                _walk.Pause();
            }
            else if (!talks && _walk.IsPause)
            {
                Walk(_walk.Dest!);
            }

            _walk.Update();
            return;
        }

        if (talks || (_rest.IsRun && _rest.Update() < 1)) return;
        var cell = Model.GetBlankFloorBlockIndexRandomFromCross(RootBlockIndex);
        if (cell < 0)
        {
            // There is furniture on all sides: perhaps later.
            _rest.On(WaitSeconds.X, WaitSeconds.Y);
            return;
        }

        var place = PlacementInfo.BlockIndexToBlockPosition(cell, PlacementType.Floor);
        // The next cell is the character's from the first step on.
        Model.ClearPlacedBlocks(this, false);
        UpdatePlacementId(cell);
        Model.SetPlacedBlocks(this, false);
        Keep();
        Walk(new() { Position = place, Rotation = Turn.Towards(place - Transform.Position, Vector3.UnitY) });
    }

    public override void Select(FieldObjectData? data = null)
    {
        _walk.Skip(true);
        _figure.SetSpeed(0);
        _figure.SetMotion(SDFighterModel.FighterMotion.Pinch);
        base.Select(data);
        MoveTo(Transform.Position with { Y = PlacementInfo.SelectedPositionOffset });
        FaceCamera();
        _selected = true;
    }

    /// <summary>The character hangs from the finger, wherever that is.</summary>
    public override void UpdatePlacementBlock(in SurfaceHit hit)
    {
        if (hit.Normal.Y <= 0.5f) return;
        var before = Transform.Position;
        SetPlacementIdsFromPosition(hit.Point);
        MoveTo(hit.Point with { Y = PlacementInfo.SelectedPositionOffset });
        Motion.Follow((before - Transform.Position) * 0.6f);
    }

    public override void Decide()
    {
        _walk.End();
        base.Decide();
        Rest();
    }

    public override void Return()
    {
        base.Return();
        Rest();
    }

    public override void Clear()
    {
        _walk.End();
        _selected = false;
        base.Clear();
    }

    public void Laugh() => _figure.Laugh();

    public void FaceCamera()
    {
        if (Model.MainCamera == null) return;
        var way = (Model.MainCamera.Transform.Position - Transform.Position) with { Y = 0 };
        if (way.LengthSquared() > 1e-4f) Transform.Rotation = Turn.Towards(way, Vector3.UnitY);
    }

    private void Rest()
    {
        _selected = false;
        FaceCamera();
        _figure.SetSpeed(0);
        _figure.SetMotion(SDFighterModel.FighterMotion.Idle);
        _rest.On(WaitSeconds.X, WaitSeconds.Y);
    }

    private void Walk(Mover to)
    {
        _figure.SetSpeed(1);
        var here = new Mover { Position = Transform.Position, Rotation = Transform.Rotation };
        _walk.Start(here, to, StepSeconds, () => (Transform.Position, Transform.Rotation) = (_walk.C.Position, _walk.C.Rotation), () =>
        {
            _figure.SetSpeed(0);
            _rest.On(WaitSeconds.X, WaitSeconds.Y);
        });
    }
}
