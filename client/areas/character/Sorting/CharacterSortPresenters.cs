/*
 * Binds the buttons for sorting and filtering to shared reactive properties, and links a list to
 * the popup that edits its setting. The order and filter buttons hold no state of their own: a tap
 * writes to the property, and the property's new value sets each toggle bound to it. The open
 * button publishes the setting that the popup answers with, and the state presenter redraws its
 * texts from whatever is published.
 */
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;

namespace Solvane.Quorin.Areas.Character.Presenters;

/// <summary>The button of one order. A second tap takes the order back.</summary>
public sealed class CharacterSortOrderPresenter : SolvanePresenterBase<IReactiveProperty<CharacterSortType>>
{
    [Stored]
    public Toggle Toggle { get; set; } = null!;

    [Stored]
    public TextElement Label { get; set; } = null!;

    [Stored]
    public CharacterSortType SortType { get; set; }

    public override void Initialize(IReactiveProperty<CharacterSortType> order, SceneSharedParameters sceneShared)
    {
        Label.Text = SortType.ToLabelName();
        // Toggles sharing this property act as a radio group. With the order at Level, turning on
        // Attack writes Attack, which turns the Level toggle off; turning Attack off again writes
        // None.
        Toggle.Bind(order.Select(type => type == SortType), isOn => order.Value = isOn ? SortType : CharacterSortType.None).AddTo(LifetimeDisposables);
    }
}

/// <summary>The button of one flag of a filter. The last flag can't be taken away.</summary>
public abstract class CharacterSortFilterPresenterBase<T> : SolvanePresenterBase<IReactiveProperty<T>>
    where T : struct, Enum
{
    [Stored]
    public Toggle Toggle { get; set; } = null!;

    [Stored]
    public T Flag { get; set; }

    public override void Initialize(IReactiveProperty<T> filter, SceneSharedParameters sceneShared)
    {
        // The toggle locks while its flag is the only one left. An empty filter would match no
        // item, since IsViewRole and IsViewElement need a shared bit.
        filter.Subscribe(flags => Toggle.Interactable = !flags.Equals(Flag)).AddTo(LifetimeDisposables);
        // XOR flips just this flag and leaves the others: with flag 1, a filter of 3 becomes 2,
        // and 2 becomes 3 again. The toggle's own value is ignored. The way through int is needed
        // because C# has no ^ for a type parameter.
        Toggle.Bind(filter.Select(flags => flags.HasFlag(Flag)), _ => filter.Value = (T)Enum.ToObject(typeof(T), filter.Value.AsInt() ^ Flag.AsInt()))
            .AddTo(LifetimeDisposables);
    }
}

public sealed class CharacterSortRoleTypeFilterPresenter : CharacterSortFilterPresenterBase<CharacterRoleTypes>;

public sealed class CharacterSortElementFilterPresenter : CharacterSortFilterPresenterBase<Elements>;

/// <summary>The button that lets the player change a list's setting.</summary>
public sealed class CharacterSortSettingsOpenPresenter : SolvanePresenterBase<ReactiveProperty<CharacterSortSetting>>
{
    [Stored]
    public Button OpenButton { get; set; } = null!;

    /// <summary>
    /// The setting is read at the click, so the popup starts from the current one. A null answer
    /// doesn't pass OfType, which leaves the setting as it was.
    /// </summary>
    public override void Initialize(ReactiveProperty<CharacterSortSetting> setting, SceneSharedParameters sceneShared) => OpenButton
        .SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current
            .PopupAsync<object?>(new CharacterSortSettingSceneArgs(setting.Value))
            .OfType<CharacterSortSetting>()
            .Do(setting.SetValueAndForceNotify)
            .ToUnit())
        .AddTo(LifetimeDisposables);
}

/// <summary>Tells a list's order, and whether it is filtered.</summary>
public sealed class CharacterSortSettingsStatePresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<CharacterSortSetting>>
{
    [Stored]
    public TextElement FilterStateText { get; set; } = null!;

    [Stored]
    public TextElement SortStateText { get; set; } = null!;

    /// <summary>
    /// Redraws when a setting is published. Changing a property of the current setting in place
    /// doesn't reach this handler, so a change has to come as a newly published value.
    /// </summary>
    public override void Initialize(IReadOnlyReactiveProperty<CharacterSortSetting> settings, SceneSharedParameters sceneShared) => settings.Subscribe(setting =>
    {
        var order = setting.CharacterSortType;
        FilterStateText.Text = setting.IsFiltering.ToOnOff();
        SortStateText.Text = order.ToLabelName() + (order.IsSortUnitNameDisp() ? Term.Shared.SortOrderUnitName.GetTerm() : "");
    }).AddTo(LifetimeDisposables);
}
