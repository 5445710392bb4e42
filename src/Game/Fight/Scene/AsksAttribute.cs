namespace Client.Scenes.Fight;

/// <summary>Marks a procedure that reads touches or buttons: it runs once a frame, so that one click never answers two questions.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AsksAttribute : Attribute;
