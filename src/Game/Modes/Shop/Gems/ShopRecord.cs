namespace Client.Scenes.Menus;

/// <summary>Something on sale.</summary>
public sealed class ShopRecord<T>(int dataIndex, T data) : CircularRecordMenu
{
    /// <summary>The product's place in the server's list.</summary>
    public int DataIndex { get; } = dataIndex;
    public T Data { get; } = data;
}
