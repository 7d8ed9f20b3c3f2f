/*
 * Feeds the overlay shaders of a figure through its materials. Each effect sets its texture once
 * in the constructor, so the figure needs its materials by then, and writes fresh parameters in
 * every late update until it is disposed.
 */
using Solvane.Quorin.Features.UI;
using Talmet.Mathematics;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>Lets a figure flicker as on a bad television, until it is disposed.</summary>
public sealed class SpineFigureOverlayEffectOtherSelf : DisposableLogicBase
{
    private const float Shift = 16;
    private const float LineHeight = 2;

    public SpineFigureOverlayEffectOtherSelf(SpineFigure figure, Texture texture)
    {
        foreach (var material in figure.GetMaterials())
        {
            material.SetTexture("_InterlaceNoiseTex", texture);
        }

        Observable.EveryLateUpdate().Subscribe(_ =>
        {
            // Drawn once per frame for all materials, so that the parts of the figure jump
            // together.
            var phase = RandomUtil.ThreadRandom.NextSingle();
            foreach (var material in figure.GetMaterials())
            {
                material.SetVector("_Params", new(phase, Shift, LineHeight, 0));
            }
        }).AddTo(LifetimeDisposables);
    }
}

/// <summary>What an aura tells: in which mode the figure is, or that it will rise again.</summary>
public enum SpineFigureOverlayEffectInModeExtentionType
{
    Normal = 0,
    ResurrectionBuff = 1,
}

/// <summary>Surrounds a figure with waves of light that come up slowly, until it is disposed.</summary>
public sealed class SpineFigureOverlayEffectInMode : DisposableLogicBase
{
    /// <summary>
    /// Gained per unit of Time.DeltaTime: from 0 the aura is full after 1 / 1.2, about 0.83.
    /// </summary>
    private const float FadeSpeed = 1.2f;

    private static readonly Vector4 blue = new(0, 0.3f, 1.2f, 1);
    private static readonly Vector4 red = new(1.2f, 0.2f, 0.3f, 1);
    private static readonly Vector4 yellow = new(0.45f, 0.4f, 0.2f, 1);

    private readonly SpineFigure figure;
    private readonly SpineFigureOverlayEffectInModeExtentionType extentionType;
    private Vector4 color;
    private Vector2 place;
    private float direction;
    private float strength;

    public SpineFigureOverlayEffectInMode(
        SpineFigure figure,
        Texture waveTexture,
        IReadOnlyReactiveProperty<bool> flipReactiveProperty,
        SpineFigureOverlayEffectInModeExtentionType extentionType)
    {
        (this.figure, this.extentionType) = (figure, extentionType);
        foreach (var material in figure.GetMaterials())
        {
            material.SetTexture("_WaveTex", waveTexture);
        }

        // A reactive property gives its present value on subscription, so direction is set before
        // the first Move. It is asked of IsFacingRight, which a subclass may override, and not
        // taken from the flip value.
        flipReactiveProperty.Subscribe(_ => direction = figure.IsFacingRight() ? 1 : -1).AddTo(LifetimeDisposables);
        Observable.EveryLateUpdate().Subscribe(_ => Move()).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// The resurrection aura is yellow either way; otherwise right is red and left is blue.
    /// </summary>
    private Vector4 Color => extentionType == SpineFigureOverlayEffectInModeExtentionType.ResurrectionBuff ? yellow : figure.IsFacingRight() ? red : blue;

    private void Move()
    {
        if (strength < 1)
        {
            // Capped at 1: 0.5 with a step of 0.1 gives 0.62, and 0.95 gives 1.
            strength = Math.Min(1, strength + (Time.DeltaTime * FadeSpeed));
            color = Color * strength;
        }

        // Without a camera the last known place stays in use.
        if (CommonCamera.Instance.FieldCamera.Alive() is { } camera)
        {
            var center = figure.Positions.CenterBoneOffset;
            // CenterBoneOffset doesn't know of mirroring, so its x is turned here by direction.
            var point = camera.WorldToViewportPoint(figure.Transform.Position + new Vector3(center.X * direction, center.Y, 0));
            place = new(point.X, point.Y);
        }

        foreach (var material in figure.GetMaterials())
        {
            // The remainder keeps the time below 1000, where a float still has fine steps.
            material.SetVector("_Params1", new(place, (float)(Time.Now % 1000), direction));
            material.SetVector("_AuraColor", color);
        }
    }
}
