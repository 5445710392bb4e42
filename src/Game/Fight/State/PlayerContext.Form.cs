namespace Client.Scenes.Fight;

/// <summary>A side as bytes and as text. Thinking computers copy sides by one write and one read.</summary>
public sealed partial class PlayerContext
{
    public int Serialize(ref byte[] bytes, int offset) => NotBuilt.Answer(offset);
    public int Deserialize(byte[] bytes, int offset) => NotBuilt.Answer(offset);
}
