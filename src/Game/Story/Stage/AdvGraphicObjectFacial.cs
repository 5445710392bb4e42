using Client.Scripts;

namespace Scenario;

/// <summary>A face in a frame. Its mood is a row "FacialSkin" of the motions.</summary>
public sealed class AdvGraphicObjectFacial : GraphicBase, IMoves
{
    /// <summary>The mood shown last.</summary>
    public string AnimationStateName { get; private set; } = "";

    public override void ChangeResourceOnDraw(GraphicSetting graphic, float fadeTime)
    {
        if (Owner.Engine.Files.Get<FacialSkinForScenario>(graphic) is not { FacialFramePrefab: { } frame } file) return;
        var framed = World.Copy(frame, Transform);
        framed.Active = true;
        framed.Get<UIFacialFrame>()?.SetFacialSkin(file.Loaded as SceneObject);
    }

    public override void SetCommandArg(ScenarioCommand command) => Move(command.Row[Cell.Arg2]);

    public void Move(string motion)
    {
        foreach (var skin in Object.All<FacialSkin>(Reach.Below, true)) ChangeFacialSkin(skin, motion);
    }

    /// <summary>An unknown mood changes nothing.</summary>
    public void ChangeFacialSkin(FacialSkin skin, string motionName)
    {
        if (motionName == AnimationStateName) return;
        var mood = GameData.Puppet2DMotionTable?.Records.Find(row => row.CharacterName == "FacialSkin" && row.ScriptName == motionName);
        if (mood == null) return;
        AnimationStateName = motionName;
        skin.SetExpression(mood.MotionId);
    }

    /// <summary>The frame dims with the face.</summary>
    public override void OnEffectColorsChange(EffectColor color)
    {
        foreach (var image in Object.All<Image>(Reach.Below, true)) image.Color = color.MulColor;
    }
}

/// <summary>The frame around a face.</summary>
public sealed class UIFacialFrame : Component
{
    [Scene] public Transform? FacialSkinRoot;

    public FacialSkin? FacialSkin { get; private set; }

    public void SetFacialSkin(SceneObject? template)
    {
        if (template == null || FacialSkinRoot == null) return;
        var face = World.Copy(template);
        GameHelper.SetParentAndResetSRT(face.Transform, FacialSkinRoot);
        face.Active = true;
        FacialSkin = face.Get<FacialSkin>();
    }

    public void SetExpression(int value) => FacialSkin?.SetExpression(value);

    public void SetPositionOfFacialSkin(Vector3 position)
    {
        if (FacialSkin != null) FacialSkin.Transform.LocalPosition = position;
    }

    public void SetScaleOfFacialSkin(Vector3 scale)
    {
        if (FacialSkin != null) FacialSkin.Transform.LocalScale = scale;
    }

    protected override void OnDestroyed() => (FacialSkin, FacialSkinRoot) = (null, null);
}
