/*
 * Runs a player's figure whose model and pictures are already in its template, and plays its
 * battle actions by state name. Initialize waits for the base class's InitializeCore, then mirrors
 * the skeleton and lays the template's textures over the material. The action class translates
 * between state names and states through one static table.
 */
namespace Solvane.Quorin.Features.SpineFigure;

/// <summary>A player's figure that isn't put together from parts: its model and its pictures stand in its template.</summary>
public sealed class UniqueAvatarFigure : AvatarBase
{
    /// <summary>For art that looks left, since avatars look right.</summary>
    [Stored]
    public bool IsMirrored { get; private set; }

    [Stored]
    public SkeletonAnimator SpineModel { get; private set; } = null!;

    [Stored]
    public Texture? MainTexture { get; set; }

    [Stored]
    public Texture? MainTextureHighResolution { get; set; }

    [Stored]
    public Texture? AlphaTexture { get; set; }

    [Stored]
    public Texture? AuraTexture { get; set; }

    /// <summary>
    /// Null until CreateAction has run, which fills it and returns the same object to the base
    /// class.
    /// </summary>
    public UniqueAvatarAction UniqueAvatarAction { get; private set; } = null!;

    public override IPlayerBattleAction AvatarBaseAction => UniqueAvatarAction;

    public IObservable<Unit> Initialize(bool isHighResolution) => InitializeCore(false).Do(_ =>
    {
        Skeleton.FlipX = IsMirrored;
        SetOverrideTexture(isHighResolution);
    });

    /// <summary>The model keeps its own picture for each that the template doesn't name.</summary>
    public void SetOverrideTexture(bool isHighResolution)
    {
        // High resolution falls back to MainTexture if it has no picture. Without a MainTexture
        // the result is null even when a high-resolution picture is set, so the model keeps its
        // own.
        var main = isHighResolution && MainTexture is not null ? MainTextureHighResolution ?? MainTexture : MainTexture;
        foreach (var (name, texture) in new[] { ("_MainTex", main), ("_AlphaTex", AlphaTexture), ("_AuraTex", AuraTexture) })
        {
            if (texture is not null)
            {
                BaseMaterial.SetTexture(name, texture);
            }
        }
    }

    /// <summary>
    /// The model is already there, so nothing is loaded and the value comes at once.
    /// </summary>
    protected override IObservable<SceneObject> GetModelInstanceAsync() => Observable.Return(SpineModel.SceneObject);

    protected override IAnimatorAction CreateAction() => UniqueAvatarAction = new(Animator!);
}

/// <summary>What such a figure does in fights. Its states are called as those of avatars.</summary>
public sealed class UniqueAvatarAction(Animator animator) : PlayerAction(animator), IAnimatorAction<UniqueAvatarActionState>
{
    /// <summary>
    /// Both the normal and the option name lead to the same state; a missing option name is left
    /// out. Names must be unique, since ToDictionary throws on a duplicate.
    /// </summary>
    private static readonly Dictionary<string, UniqueAvatarActionState> states = (
        from state in SpineActionState.UniqueAvatarActionStates
        from name in new[] { state.StateName(), state.OptionStateName() }
        where name is not null
        select (name, state)).ToDictionary();

    public static UniqueAvatarActionState GetActionState(string stateName) => states.GetValueOrDefault(stateName, UniqueAvatarActionState.Other);

    public void PlayAction(UniqueAvatarActionState state, bool updateAction, IObserver<Unit>? actionEndObserver = null, IObserver<int>? loopCountObserver = null)
    {
        // GetActionState gives Other for names outside the table, so it doesn't lead back to one
        // animation.
        if (state == UniqueAvatarActionState.Other)
        {
            throw new ArgumentException("Otherを指定して実行はできません", nameof(state));
        }

        PlayAction(state.StateName(), updateAction, actionEndObserver, loopCountObserver);
    }

    /// <summary>
    /// States of ordinary avatars are played by name alone, without a look into the table.
    /// </summary>
    protected override void Play(AvatarActionState state, bool updateAction) => PlayAction(state.StateName(), updateAction);

    protected override bool IsDefaultState(Animator animator, StateInfo stateInfo) => GetActionState(stateInfo.Name).IsDefault();

    protected override IEnumerable<string> GetInitialStateNames() => states.Keys;
}
