namespace Sixfold.Engine;

/// <summary>Marks a part of the screen that reads swipes: a finger that moves there clicks nothing.</summary>
public sealed class SwipeArea : Component;
