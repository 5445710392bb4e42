namespace Client.Scenes.Fight;

/// <summary>When an ability's effect is shown: B_ before the usual event, A_ after it, IN_ in its place.</summary>
public enum VFXTiming
{
    None = 0, B_AbilityInfoShow = 101, A_AbilityInfoShow = 102, B_InvokePlaying = 111, A_InvokePlaying = 112, B_RetirePlaying = 201,
    IN_AllyRetirePlaying = 213, IN_OppoRetirePlaying = 223, B_RestPlaying = 301, A_RestPlaying = 302, B_StandPlaying = 401, A_StandPlaying = 402,
    B_AddPowerPlaying = 501, B_SuperiorCall = 601, A_DropPlaying = 802, B_IncCritical = 901, B_LostRestraint = 1001, B_SendSoulPlaying = 1101,
    B_TriggerCheck = 10101, A_TriggerCheck = 10102, B_AppearPlayng = 10201, A_AppearPlaying = 10202, IN_AppearPlayng = 10203, IN_RideCutIn = 10213,
    B_AttackVFXPlayng = 10301, A_AttackVFXPlayng = 10302, IN_AttackVFXPlayng = 10303, A_AttackPlaying = 10402,
}
