namespace Client.Scenes.Menus;

/// <summary>What a screen that has closed wants from the room, and where to go back to when the room has done it.</summary>
public sealed class ResponseFromLayer
{
    public enum Type
    {
        None, NewFieldObject, BuyFieldObject, TryFieldObject, EndBuyFieldObject, UpdateRoomFromMySet, DeleteMySet, SaveMySet, NewCharacter, Visit,
    }

    private static readonly string[] Screens =
        ["", "MyRoom_Warehouse", "", "MyRoom_Shop", "MyRoom_Shop", "MyRoom_MySet", "MyRoom_MySet", "MyRoom_MySet", "MyRoom_CharacterSelection", "MyRoom_Visit"];

    public Type CurrentType { get; private set; }
    public Type PrevType { get; private set; }
    public object? Content { get; private set; }
    public bool ReTransition { get; private set; }

    public string ReTransitionLayerName => Screens.ElementAtOrDefault((int)PrevType) ?? "";
    /// <summary>The warehouse opens again as the player left it.</summary>
    public object? ReTransitionLayerParam => PrevType == Type.NewFieldObject ? true : null;

    public void SetResponce(Type type, object? content) => (CurrentType, PrevType, Content, ReTransition) = (type, type, content, false);

    /// <summary>Takes the wish: each can be read only once.</summary>
    public Type GetCurrentType()
    {
        var type = CurrentType;
        CurrentType = Type.None;
        return type;
    }

    public T? GetContent<T>() where T : class => (T?)Content;
    public void SetReTransition() => ReTransition |= PrevType != Type.None;
    public void Reset() => (CurrentType, PrevType, Content, ReTransition) = (Type.None, Type.None, null, false);
}
