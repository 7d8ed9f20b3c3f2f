namespace Solvane.Quorin;

/// <summary>Carries what lives as long as the program and belongs to no scene.</summary>
public class CommonObject : SingletonBehaviour<CommonObject>
{
    private const string SettingsPath = "Settings/Common/CommonObjectSettings";

    public TouchEffectManager? TouchEffectManager { get; private set; }

    /// <summary>Once, for the first scene. Without settings there are no touch effects.</summary>
    public void Initialize()
    {
        SceneManager.KeepAlive(SceneObject);
        TouchEffectManager = Resources.Load<CommonObjectSettings>(SettingsPath)?.TouchEffectManagerTemplate.Copy(Transform);
        TouchEffectManager?.Initialize();
    }
}

public class CommonObjectSettings : DataAsset
{
    [Stored]
    public TouchEffectManager TouchEffectManagerTemplate { get; set; } = null!;
}
