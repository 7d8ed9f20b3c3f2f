using Solvane.Quorin.Areas.Accessory.Scripts;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

/// <summary>All that a craft uses up. It warns of what is lacking, and may choose the accessories to give by itself.</summary>
public sealed class AccessoryRecipeConfirmMaterialListPresenter : SolvanePresenterBase<Unit>
{
    private const string AutoAccessorySelectSettigKey = "Solvane.Quorin.Areas.Accessory.Presenters.AccessoryRecipeConfirmMaterialListPresenter.IsAutoAccessorySelect";

    private readonly SerialDisposable watch = new();
    private SceneSharedParameters sceneShared = null!;

    public static bool IsAutoAccessorySelect
    {
        get => Preferences.GetInt(AutoAccessorySelectSettigKey) != 0;
        set => Preferences.SetInt(AutoAccessorySelectSettigKey, value ? 1 : 0);
    }

    [Stored]
    public AccessoryRecipeConfirmMaterialElementPresenter AccessoryRecipeConfirmMaterialElementPresenterPrefab { get; set; } = null!;

    [Stored]
    public PanelBase ElementRoot { get; set; } = null!;

    [Stored]
    public TextElement Warning { get; set; } = null!;

    [Stored]
    public Toggle AutoAccessorySelectSetting { get; set; } = null!;

    public List<AccessoryRecipeConfirmMaterialElementPresenter> Elements { get; } = [];

    /// <summary>Whether all is there and chosen.</summary>
    public ReactiveProperty<bool> IsFulfilled { get; } = new(false);

    public override void Initialize(Unit presenterArgument, SceneSharedParameters sceneShared)
    {
        this.sceneShared = sceneShared;
        watch.AddTo(LifetimeDisposables);
        AutoAccessorySelectSetting.IsOn = IsAutoAccessorySelect;
        AutoAccessorySelectSetting.OnValueChangedAsObservable().Subscribe(isOn =>
        {
            IsAutoAccessorySelect = isOn;
            AutoAccessorySelect();
        }).AddTo(LifetimeDisposables);
    }

    public void ShowRecipe(AccessoryRecipe recipe)
    {
        Elements.Clear();
        ElementRoot.Refill(AccessoryRecipeConfirmMaterialElementPresenterPrefab, recipe.Requirements, (element, required) =>
        {
            element.Initialize(required, sceneShared);
            Elements.Add(element);
        });
        AutoAccessorySelect();
        watch.Disposable = Elements.Select(static element => element.CanCreate).Merge().StartWith(true).Subscribe(_ =>
        {
            IsFulfilled.Value = Elements.TrueForAll(static element => element.CanCreate.Value);
            Warning.Text = (Elements.TrueForAll(static element => element.IsEnough) ? Term.Accessory.RecipeWarningNeedselect : Term.Accessory.RecipeWarningLackmaterial).GetTerm();
            Warning.ShowInPlace(!IsFulfilled.Value);
        });
    }

    private void AutoAccessorySelect()
    {
        if (IsAutoAccessorySelect)
        {
            Elements.ForEach(static element => element.AutoAccessorySelect());
        }
    }
}
