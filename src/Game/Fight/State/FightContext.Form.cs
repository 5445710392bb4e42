namespace Client.Scenes.Fight;

/// <summary>The whole fight as bytes and as text.</summary>
public sealed partial class FightContext
{
    public const string ChunkOpen = "CTXT", ChunkExit = "ctxt";

    public int Serialize(ref byte[] bytes, int offset) => NotBuilt.Answer(offset);
    /// <param name="bytes">Written by <see cref="Serialize"/>.</param>
    /// <param name="offset">Where it begins.</param>
    /// <param name="swap">The other client wrote it: its own side becomes P2 here.</param>
    public int Deserialize(byte[] bytes, int offset, bool swap) => NotBuilt.Answer(-1);
    public string ToJson() => NotBuilt.Answer("");
    public void FromJson(string text) => NotBuilt.Answer();
}
