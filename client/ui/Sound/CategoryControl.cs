/*
 * Holds one Fade for each VolumeType and writes their product to the sound category. ChangeVolume
 * sets a target for one layer, and Step, which must be called every frame, moves all layers on.
 */
namespace Solvane.Quorin.Features.Audio;

/// <summary>A category of the mix, whose volume is the product of layers that fade on their own.</summary>
internal sealed class CategoryControl
{
    private readonly SoundCategory category;
    private readonly Fade[] layers;

    public CategoryControl(SoundCategory category)
    {
        this.category = category;
        // The layers are looked up by (int)type, so the values of VolumeType must run from 0
        // without gaps.
        layers = [.. EnumEx.GetValues<VolumeType>().Select(type => new Fade(GetDefaultVolume(type)))];
    }

    /// <summary>A pause holds the fades too.</summary>
    public bool Pause
    {
        get => category.IsPaused;
        set => category.IsPaused = value;
    }

    public float GetDefaultVolume(VolumeType type) => type == VolumeType.Default ? category.DefaultVolume : 1;

    public float GetVolume(VolumeType type) => layers[(int)type].Value;

    public void ChangeVolume(VolumeType type, float volume, float fadeTime)
    {
        layers[(int)type].To(Math.Clamp(volume, 0, 1), fadeTime);
        Apply();
    }

    public void Step(float deltaTime)
    {
        if (Pause)
        {
            return;
        }

        // By reference, so that the step changes the array's own element even if Fade is a value
        // type.
        foreach (ref var layer in layers.AsSpan())
        {
            layer.Step(deltaTime);
        }

        Apply();
    }

    private void Apply()
    {
        // Layers at 0.8 and 0.5 give 0.4.
        var volume = 1f;
        foreach (var layer in layers)
        {
            volume *= layer.Value;
        }

        category.Volume = volume;
    }
}
