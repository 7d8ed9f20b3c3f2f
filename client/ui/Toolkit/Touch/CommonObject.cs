namespace Solvane.Quorin;

/// <summary>Carries what lives as long as the program and belongs to no scene.</summary>
public class CommonObject : SingletonBehaviour<CommonObject>
{
    public const string SettingsPath = "Settings/Common/";
    public const string SettingsFileName = "CommonObjectSettings";

    public TouchEffectManager? TouchEffectManager { get; private set; }

    /// <summary>Once, for the first scene. Without settings there are no touch effects.</summary>
    public void Initialize()
    {
        SceneManager.KeepAlive(SceneObject);
        TouchEffectManager = Resources.Load<CommonObjectSettings>(SettingsPath + SettingsFileName)?.TouchEffectManagerTemplate.Copy(Transform);
        TouchEffectManager?.Initialize();
    }
}

public class CommonObjectSettings : DataAsset
{
    [Stored]
    public TouchEffectManager TouchEffectManagerTemplate { get; set; } = null!;
}
