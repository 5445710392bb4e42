namespace Client.Scenes.Fight;

public enum InductionId
{
    None = 0, BeginOfTurn = 1, BeginOfFightPhase = 2, BeginOfBattleStep = 3, EndOfBattle = 4, EndOfTurn = 5, WhenRide = 6, WhenAppear = 7,
    WhenAttack = 8, WhenRest = 9, WhenStand = 10, BeforeHit = 11, WhenAttackHit = 12, WhenDraw = 13, WhenSendToSoul = 14, WhenDrop = 15,
    WhenRetire = 16, DriveCheckReveal = 17, WhenBounce = 18,
}

/// <summary>Something that happened in a fight and may trigger abilities. It refers to units only by their ids.</summary>
public interface IInduction : IFormed
{
    InductionId Id { get; }
    /// <summary>Already offered to the abilities.</summary>
    bool IsUsed { get; set; }
    bool IsUnused { get; }
    /// <summary>Whether it could set off an ability with such a trigger. Checked before the ability is built.</summary>
    bool Answers(TriggerType type);
    bool IsInducing(AbilityContext ability, IFightContext context);
    IInduction Copy();
    int Serialize(ref byte[] bytes, int offset);
    /// <summary>Starts after the id, which the caller needs to choose the class.</summary>
    int Deserialize(byte[] bytes, int offset);
}

public abstract partial class InductionBase : IInduction
{
    private bool _isUsed;

    public abstract InductionId Id { get; }
    public bool IsUsed { get => _isUsed; set => _isUsed = value; }
    public bool IsUnused => !_isUsed;

    public abstract bool Answers(TriggerType type);
    /// <summary>The rest of the rule, for abilities whose trigger this event answers.</summary>
    protected abstract bool Meets(AbilityContext ability, IFightContext context);
    public bool IsInducing(AbilityContext ability, IFightContext context) => Answers(ability.Trigger.Type) && Meets(ability, context);

    public IInduction Copy() => (IInduction)MemberwiseClone();

    public virtual void Fields(IForm f) => f.Bool("IsUsed", ref _isUsed);

    public int Serialize(ref byte[] bytes, int offset) => ByteWriter.Write(ref bytes, offset, form =>
    {
        IInduction self = this;
        TriggeredContext.Induction(form, ref self);
    });

    public int Deserialize(byte[] bytes, int offset) => ByteReader.Read(bytes, offset, Fields);
}
