namespace Client.Scenes.Fight;

/// <summary>Data with a file of its own, as bytes or as text. A reading that fails changes nothing.</summary>
public interface IStored
{
    /// <summary>Returns the offset behind what was written.</summary>
    int Serialize(ref byte[] bytes, int offset);
    /// <param name="bytes">Written by <see cref="Serialize"/>.</param>
    /// <param name="offset">Where it begins.</param>
    /// <param name="swap">The other client wrote it: the sides are exchanged.</param>
    int Deserialize(byte[] bytes, int offset, bool swap);
    string ToJson();
    void FromJson(string text);
}
