using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <summary>The way to a popup that changes the setting of a list. It answers with the new setting, or with none.</summary>
public abstract class SortSettingSceneArgsBase<TSetting>(string sceneName, TSetting sortSetting, AccessoryCategory filterCategory) : PopupSceneArgsBase(sceneName)
{
    public TSetting SortSetting => sortSetting;

    /// <summary>The tab that the list is on.</summary>
    public AccessoryCategory FilterAccessoryCategory => filterCategory;
}

/// <summary>A popup with the choices of a list's setting, which counts all the while what they would let through.</summary>
public abstract class SortSettingSceneBase<TArgs, TSetting, TItem> : ArgumentPopupSceneBase<TArgs>
    where TArgs : SortSettingSceneArgsBase<TSetting>
    where TSetting : SortSettingBase<TItem>
{
    private readonly ReactiveProperty<int> currentListCount = new(0);
    private readonly ReactiveProperty<int> maxListCount = new(0);

    [Stored]
    public Button Submit { get; set; } = null!;

    [Stored]
    public Button Cancel { get; set; } = null!;

    [Stored]
    public ListCountPresenter ListCountPresenter { get; set; } = null!;

    protected override void InitializeCore()
    {
        ListCountPresenter.Initialize((currentListCount, maxListCount), SceneShared);
        BindClick(Submit, () => CloseAsync(GetCurrentSetting()));
        RegisterAsDefaultCancelButton(Cancel, static () => CloseAsync());
    }

    protected sealed override void Fill(TArgs args)
    {
        ShowChoices(args);
        maxListCount.Value = args.SortSetting.TargetList.Length;
        GetComponentsInChildren<Toggle>(true).Select(static toggle => toggle.OnValueChangedAsObservable()).Merge()
            .ThrottleFrames(1)
            .StartWith(true)
            .Subscribe(_ => currentListCount.Value = GetCurrentSetting().Filter(args.FilterAccessoryCategory).Length)
            .AddTo(VisitDisposables);
    }

    /// <summary>Sets the toggles as the opener's setting has them.</summary>
    protected abstract void ShowChoices(TArgs args);

    /// <summary>What the toggles say now.</summary>
    protected abstract TSetting GetCurrentSetting();
}
