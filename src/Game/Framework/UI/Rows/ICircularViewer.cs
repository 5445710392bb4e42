namespace Plinth.Process;

/// <summary>A long list of which only the visible rows are objects.</summary>
public interface ICircularViewer<TRecord, in TEntity>
{
    IReadOnlyList<TRecord> Records { get; }
    bool IsVertical { get; }
    bool IsHorizontal { get; }
    void AppendRecord(TRecord record);
    void InsertRecord(TRecord record, int index);
    void RemoveRecord(TRecord record);
    void ClearRecords();
    void Sort();
    int GetHeadIndex();
    int GetTailIndex();
    void OnEntitySelected(TEntity entity);
}

/// <summary>The data of one row and its place; y counts downwards.</summary>
public interface ICircularRecord<TEntity>
{
    Rect Rect { get; }
    TEntity? Entity { get; }
    void SetRect(Rect rect);
    void AttachEntity(TEntity entity);
    void DetachEntity();
}

/// <summary>The object that shows a row while it is visible.</summary>
public interface ICircularEntity<TEntity>
{
    Action<TEntity>? OnSelectedCallback { get; set; }
    void Reset();
    /// <summary>Takes a record and the content that it is in.</summary>
    void Setup(object?[] argv);
}
