namespace Sixfold.Engine;

/// <summary>Something loaded: shared by everything that uses it, destroyed when its bundle closes for good.</summary>
public abstract class Asset : EngineObject
{
    internal virtual void Freed() { }
    internal virtual EngineObject? CopySelf() => null;
}

public sealed class TextAsset(string text, byte[]? bytes = null) : Asset
{
    public string Text { get; } = text;
    public byte[] Bytes { get; } = bytes ?? System.Text.Encoding.UTF8.GetBytes(text);
}

/// <summary>Carries a plain object of the game, such as a table, out of a bundle.</summary>
public sealed class DataAsset(object data) : Asset
{
    public object Data { get; } = data;
}
