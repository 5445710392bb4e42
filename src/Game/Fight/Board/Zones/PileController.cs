namespace Client.Scenes.Fight;

/// <summary>What all piles beside the circles share: their owner, and how cards are laid on them.</summary>
public abstract class PileController : TaskNode, IModelReceptor<ModelFight>, ITransformSyncer
{
    [Scene] public int PlayerIndex;

    public PlayerContext? Player { get; private set; }
    /// <summary>Damage and triggers lie across, turned towards the middle.</summary>
    protected float AcrossTilt => Player?.IsOwner == false ? -90 : 90;

    public virtual void SetModel(ModelFight? model)
    {
        if (model != null) SetPlayer(model.Context.Players.SafeGetElementAt(PlayerIndex));
    }

    public void SetPlayer(PlayerContext? player) => Player = player;
    public abstract void SyncCardTransform(CardNodes card);

    /// <summary>Lays a card at a place, without rotation or scale; without a place it is only made ready for the board.</summary>
    protected void Lay(CardNodes card, Transform? place, float tilt)
    {
        card.DeformScale = 1;
        card.Tilt = tilt;
        if (!card.IsDrawn) return;
        Player?.SetCardTo3D(card);
        if (place != null) GameHelper.SetParentAndResetSRT(card.Transform, place);
        (card.Transform.LocalScale, card.Transform.LocalAngles) = (Vector3.One, Vector3.Zero);
    }
}

/// <summary>A pile with a body whose height depends on the number of cards. 40 always count as a whole deck.</summary>
public abstract class BoxController : PileController
{
    private const int WholeDeck = 40;
    /// <summary>The body's height at scale 1.</summary>
    private const float HeightOfScale = 1.4f;

    [Scene] public float MaxScaleY = 0.25375f;
    [Scene] protected PileBox? _box;

    public abstract int CardCount { get; }
    public float CurrentScaleY => ScaleAt(CardCount);
    public float MaxHeight => MaxScaleY * HeightOfScale;
    public float CurrentHeight => GetHeightAt(CardCount);
    protected float ScaleAt(float cards) => MaxScaleY * cards / WholeDeck;

    public float GetHeightAt(int index) => ScaleAt(index) * HeightOfScale;

    /// <summary>Puts the player's sleeve on top. A missing one leaves the box plain.</summary>
    public void SetupMaterials(Texture? texture)
    {
        if (_box != null) _box.Top = texture;
    }

    public override void SetModel(ModelFight? model)
    {
        base.SetModel(model);
        if (model != null) SetupMaterials(model.GetCardSleeve(Player?.Settings?.ShownSleeveId ?? 0));
    }

    protected void ShowBox(float cards, bool isShown)
    {
        if (_box == null) return;
        _box.Transform.LocalScale = _box.Transform.LocalScale with { Y = ScaleAt(cards) };
        _box.Enabled = isShown;
    }
}
