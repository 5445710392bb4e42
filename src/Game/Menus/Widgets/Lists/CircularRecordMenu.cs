namespace Client.Scenes.Menus;

/// <summary>The data of one row. Each kind of row derives a record and an entity of its own.</summary>
public class CircularRecordMenu : ICircularRecord<CircularEntityMenu>
{
    private CircularEntityMenu? _entity;

    /// <summary>The name of the row's template in the list's pool.</summary>
    public string PrefabKey { get; set; } = "CircularEntity";

    /// <summary>The entry's place: its upper left corner, relative to the content's: x to the right, y 0 and below.</summary>
    public virtual Rect Rect { get; protected set; }

    /// <summary>The entity that shows the record; null while it is out of sight.</summary>
    public virtual CircularEntityMenu? Entity => _entity == null ? null : _entity;

    public virtual void SetRect(Rect rect) => Rect = rect;

    public virtual void AttachEntity(CircularEntityMenu entity)
    {
        DetachEntity();
        _entity = entity;
    }

    public virtual void DetachEntity()
    {
        Entity?.Reset();
        _entity = null;
    }

    /// <summary>The copy has no entity: one entity shows one record.</summary>
    public virtual CircularRecordMenu Clone()
    {
        var copy = (CircularRecordMenu)MemberwiseClone();
        copy._entity = null;
        return copy;
    }

    public virtual void Reset() { }
}
