namespace Client.Scenes.Fight;

/// <summary>What has a file of its own, as bytes or as text. Reading fails whole: nothing is changed then.</summary>
public interface IStored
{
    /// <summary>Answers the offset behind what was written.</summary>
    int Serialize(ref byte[] bytes, int offset);
    /// <param name="bytes">Written by <see cref="Serialize"/>.</param>
    /// <param name="offset">Where it begins.</param>
    /// <param name="swap">The other client wrote it: the sides are exchanged.</param>
    int Deserialize(byte[] bytes, int offset, bool swap);
    string ToJson();
    void FromJson(string text);
}
