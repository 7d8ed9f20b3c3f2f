namespace Solvane.Quorin.Areas.Deck.Presenters;

public sealed class DeckRoleTabGroupPresenterArgs(RoleType initialRoleType, bool isCurrentRoleAllowInteractable, RoleType[]? exclusionRoleTypes = null)
{
    public RoleType InitialRoleType => initialRoleType;

    /// <summary>Whether the chosen role can be chosen again.</summary>
    public bool IsCurrentRoleAllowInteractable => isCurrentRoleAllowInteractable;

    public RoleType[] ExclusionRoleTypes { get; } = exclusionRoleTypes ?? [];
}

/// <summary>A tab for each role. What follows from the choice is the screen's business.</summary>
public sealed class DeckRoleTabGroupPresenter : SolvanePresenterBase<DeckRoleTabGroupPresenterArgs>
{
    /// <summary>In the order of the roles.</summary>
    [Stored]
    public DeckRoleTabPresenter[] RoleTabs { get; set; } = [];

    public ReactiveProperty<RoleType> SelectedRoleType { get; } = new(RoleType.None);

    public ReactiveProperty<RoleType[]> ExclusionRoleTypes { get; } = new([]);

    public override void Initialize(DeckRoleTabGroupPresenterArgs args, SceneSharedParameters sceneShared)
    {
        (SelectedRoleType.Value, ExclusionRoleTypes.Value) = (args.InitialRoleType, args.ExclusionRoleTypes);
        foreach (var role in JobConstants.AllRoleTypes)
        {
            GetRoleTabPresenterByRoleType(role).Initialize(new(role, SelectedRoleType, args.IsCurrentRoleAllowInteractable, ExclusionRoleTypes), sceneShared);
        }
    }

    public DeckRoleTabPresenter GetRoleTabPresenterByRoleType(RoleType roleType) => RoleTabs[(int)roleType - 1];
}

public sealed record DeckRoleTabPresenterArgs(
    RoleType RoleType, ReactiveProperty<RoleType> SelectedRoleType, bool IsCurrentRoleAllowInteractable, ReactiveProperty<RoleType[]> ExclusionRoleTypes);

public sealed class DeckRoleTabPresenter : SolvanePresenterBase<DeckRoleTabPresenterArgs>
{
    [Stored]
    public Button Button { get; set; } = null!;

    /// <summary>Lies over a role that can't be chosen here.</summary>
    [Stored]
    public UIElement Veil { get; set; } = null!;

    /// <summary>Marks the chosen tab.</summary>
    [Stored]
    public UIElement Effect { get; set; } = null!;

    public RoleType RoleType { get; private set; }

    public override void Initialize(DeckRoleTabPresenterArgs args, SceneSharedParameters sceneShared)
    {
        RoleType = args.RoleType;
        args.SelectedRoleType.CombineLatest(args.ExclusionRoleTypes, (role, excluded) => (IsChosen: role == RoleType, IsExcluded: excluded.Contains(RoleType))).Subscribe(tab =>
        {
            Button.Interactable = !tab.IsExcluded && (args.IsCurrentRoleAllowInteractable || !tab.IsChosen);
            Veil.Show(tab.IsExcluded);
            Effect.Show(tab.IsChosen && !tab.IsExcluded);
        }).AddTo(LifetimeDisposables);
        Button.SubscribeTap(sceneShared.CanUserInput, () => args.SelectedRoleType.SetValueAndForceNotify(RoleType)).AddTo(LifetimeDisposables);
    }
}
