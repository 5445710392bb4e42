using Client.Scenes.Menus;

namespace Client.Scenes.Fight;

/// <summary>A pointer over the board.</summary>
public sealed class AdditionalIcon : TutorialIcon
{
    public new enum Type
    {
        None = 0, Finger = 1, Arrow = 2, AnimationArrow = 3, CardFrame = 4, MoveDest = 5,
    }

    public void Set(Type type, Vector2 from, Vector2 to)
    {
        Reset();
        GameHelper.SetActive(IconRoot, type != Type.None);
        SetActive((int)type, from, to);
    }

    protected override bool IsVariableLength(int type) => (Type)type is Type.Arrow or Type.AnimationArrow;
    protected override bool IsMove(int type) => (Type)type == Type.AnimationArrow;
}
