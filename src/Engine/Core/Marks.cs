namespace Sixfold.Engine;

/// <summary>State that a layout may set and that a copy takes over. Everything else is as after construction.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SceneAttribute : Attribute;

/// <summary>A method that layouts, clips and <see cref="SceneObject.Send"/> may call by name. Overrides inherit the mark.</summary>
[AttributeUsage(AttributeTargets.Method, Inherited = true)]
public sealed class SceneCallAttribute : Attribute;

/// <summary>Puts a class before (negative) or after all others in the frame's hooks.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = true)]
public sealed class ScriptOrderAttribute(int order) : Attribute
{
    public int ExecutionOrder { get; } = order;
}
