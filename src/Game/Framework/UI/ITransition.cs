namespace Plinth.UI;

/// <summary>What covers the screen while scenes change.</summary>
public interface ITransition
{
    /// <summary>0 shows the scene, 1 covers it.</summary>
    float GetRatio();
    void SetRatio(float ratio);
    Color SetColor(Color color);
    void SetOverlayTexture(Texture? texture);
    void UpdateMaterial();
}
