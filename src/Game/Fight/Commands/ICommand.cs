namespace Client.Scenes.Fight;

/// <summary>One game action: data, what it changes, and how it looks.</summary>
public interface ICommand
{
    CommandId Id { get; }
    int ShippingNo { get; }
    void SetShippingNo(int value);
    int SerialNo { get; }
    void SetSerialNo(int value);
    IEnumerator ExecuteCoroutine(ModelFight model, FightContext context, StateStack state);
    /// <summary>The same change without presentation, on the live fight or on a thinking computer's copy.</summary>
    void Redo(IFightContext context, ModelFight? model);
    void Undo(IFightContext context, ModelFight? model);
    void Log(LogManager logManager);
    int Serialize(ref byte[] buffer, int offset);
    int Deserialize(byte[] buffer, int offset);
}
