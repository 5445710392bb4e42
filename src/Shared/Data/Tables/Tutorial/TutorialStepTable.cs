namespace Client.DataModel.Tables;

/// <summary>A part of a tutorial step: a scene, a pointer, a picture, a question.</summary>
public sealed class TutorialStepRecord : MasterRecord<long>
{
    [Ref("TutorialConditions")] public int Step;
    public long SubStepId;
    public int Type;
    public int AdvId;
    public int PointerType;
    public float[] Pos = new float[2];
    public float[] To = new float[2];
    public int EmphasisType;
    public float[] Scale = new float[2];
    public bool Text;
    public float TextPosY;
    [TextId] public string TextId = "";
    public int TipsImageIndex;
    public int OpenScene;
}

public sealed class TutorialStepTable : MasterTable<long, TutorialStepRecord>;
