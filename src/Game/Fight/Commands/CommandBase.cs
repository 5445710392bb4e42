using System.Globalization;

namespace Client.Scenes.Fight;

/// <summary>What all commands share: two numbers, a wire form and a debug text. A class lists its fields once, in wire order.</summary>
public abstract partial class CommandBase : ICommand, IFormed
{
    private static readonly IEnumerator Ended = Enumerable.Empty<object>().GetEnumerator();

    private int _shippingNo, _serialNo;

    public abstract CommandId Id { get; }

    /// <summary>Given when the command is first packed for sending; 0 before.</summary>
    public int ShippingNo { get => _shippingNo; set => _shippingNo = value; }
    /// <summary>Given when the command is queued; its lowest bit says whose turn it was.</summary>
    public int SerialNo { get => _serialNo; set => _serialNo = value; }
    public void SetShippingNo(int value) => _shippingNo = value;
    public void SetSerialNo(int value) => _serialNo = value;

    /// <summary>The command's own fields in wire order. Even similar commands differ here: never copy a neighbour's list.</summary>
    protected virtual void Fields(IForm f) { }

    /// <summary>A routine without a step; always the same one, so that callers can see that nothing is left to do.</summary>
    public static IEnumerator End() => Ended;

    /// <summary>Changes the state, shows it, and informs the abilities. Commands that need no frame for that override <see cref="Execute"/>.</summary>
    public virtual IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state)
    {
        Execute(model, context);
        return End();
    }

    protected virtual void Execute(ModelFight model, FightContext context) => Redo(context, model);

    public virtual void Redo(IFightContext context, ModelFight? model) { }
    public virtual void Undo(IFightContext context, ModelFight? model) { }
    public void Log(LogManager logManager) { }

    public int Serialize(ref byte[] buffer, int offset) => ByteWriter.Write(ref buffer, offset, AllFields);
    public int Deserialize(byte[] buffer, int offset) => ByteReader.Read(buffer, offset, AllFields);

    void IFormed.Fields(IForm f) => AllFields(f);

    /// <summary>When a command is read, its id has already selected the class.</summary>
    private void AllFields(IForm f)
    {
        f.Enum("Id", Id);
        f.Int("ShippingNo", ref _shippingNo);
        f.Int("SerialNo", ref _serialNo);
        Fields(f);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"id:{Id}, shippingNo:{ShippingNo}, serialNo:{SerialNo}");

    /// <summary>"[ 1, 2 ]"</summary>
    protected static string ArrayToString<T>(IEnumerable<T> items) => "[ " + string.Join(", ", items) + " ]";
}
