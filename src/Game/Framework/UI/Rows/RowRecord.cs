namespace Plinth.Process;

public abstract class RowRecord<TEntity> : ICircularRecord<TEntity> where TEntity : Component, ICircularEntity<TEntity>
{
    private TEntity? _entity;

    public Rect Rect { get; private set; }
    public TEntity? Entity => _entity == null ? null : _entity;

    public void SetRect(Rect rect) => Rect = rect;

    public void AttachEntity(TEntity entity)
    {
        DetachEntity();
        _entity = entity;
    }

    public void DetachEntity()
    {
        Entity?.Reset();
        _entity = null;
    }
}
