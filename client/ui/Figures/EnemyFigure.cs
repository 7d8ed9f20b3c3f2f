using Solvane.Quorin.Areas.Battle.Scripts.Effect;

namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>An enemy, whose model and effects stand in its template.</summary>
public sealed class EnemyFigure : SpineFigure
{
    private UniqueEffect? effects;

    [Stored]
    public SkeletonAnimator SpineModel { get; private set; } = null!;

    /// <summary>The object that holds effects of this enemy alone.</summary>
    [Stored]
    private SceneObject? UniqueEffect { get; set; }

    public EnemyAction EnemyAction { get; private set; } = null!;

    /// <inheritdoc cref="SetOverrideTexture"/>
    public IObservable<Unit> Initialize(Texture? rgbTexture, Texture? alphaTexture) =>
        InitializeCore(false).Do(_ => SetOverrideTexture(rgbTexture, alphaTexture));

    /// <param name="rgbTexture">Takes the place of the model's own texture; without it, that stays.</param>
    public void SetOverrideTexture(Texture? rgbTexture, Texture? alphaTexture)
    {
        if (rgbTexture is null)
        {
            return;
        }

        BaseMaterial.MainTexture = rgbTexture;
        if (alphaTexture is not null)
        {
            BaseMaterial.SetTexture("_AlphaTex", alphaTexture);
        }
    }

    /// <summary>The animator that plays the enemy's own effects, if it has any.</summary>
    public Animator? GetUniqueEffectAnimator(IEffectInitializer effectInitializer, int actolrSortingOrder, bool flip) =>
        CreateUniqueEffect(effectInitializer, actolrSortingOrder, flip).GetUniqueEffectAnimator();

    /// <summary>Readies the enemy's own effects, once.</summary>
    public UniqueEffect CreateUniqueEffect(IEffectInitializer effectInitializer, int actolrSortingOrder, bool flip) =>
        effects ??= new(effectInitializer, UniqueEffect, actolrSortingOrder, flip);

    protected override IObservable<SceneObject> GetModelInstanceAsync() => Observable.Return(SpineModel.SceneObject);

    protected override IAnimatorAction CreateAction() => EnemyAction = new(Animator!);

    protected override Shader GetShader(bool isColorOverlay, bool stencilMaskEnabled) =>
        OverlayEffectType == SpineFigureOverlayEffectType.OtherSelf ? TvDistortionShaderPremultiplied : DefaultShaderPremultiplied;
}
