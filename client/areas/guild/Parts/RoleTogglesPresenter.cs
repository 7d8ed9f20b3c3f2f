using Solvane.Quorin.Areas.Guild.Scripts;

namespace Solvane.Quorin.Areas.Guild.Presenters;

/// <summary>A switch for each role. The last one that is on stays on.</summary>
public sealed class RoleTogglesPresenter : SolvanePresenterBase<Unit>
{
    /// <summary>Fighter, sorcerer, hunter, healer.</summary>
    [Stored]
    public Toggle[] Toggles { get; set; } = [];

    public WantedRoles Roles
    {
        get => new(Toggles[0].IsOn, Toggles[1].IsOn, Toggles[2].IsOn, Toggles[3].IsOn);
        set
        {
            foreach (var (toggle, isOn) in Toggles.Zip(value.ToArray()))
            {
                toggle.IsOn = isOn;
            }
        }
    }

    /// <summary>Also tells at once.</summary>
    public IObservable<Unit> OnChanged => Toggles.Select(static toggle => toggle.OnValueChangedAsObservable()).Merge().ToUnit();

    public override void Initialize(Unit argument, SceneSharedParameters sceneShared) => OnChanged.Subscribe(_ => SetTogglesInteractable()).AddTo(LifetimeDisposables);

    private void SetTogglesInteractable()
    {
        var isLast = Toggles.Count(static toggle => toggle.IsOn) == 1;
        Array.ForEach(Toggles, toggle => toggle.Interactable = !(isLast && toggle.IsOn));
    }
}
