using Solvane.Quorin.Areas.Accessory.Scenes;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Accessory.Presenters;

public sealed class AccessoryRecipeScrollListPresenter : TileListPresenterBase<AccessoryRecipeElement, AccessoryRecipeElementPresenter>;

/// <summary>A recipe in the list: what it makes, what that takes or does, and the way to craft it.</summary>
public sealed class AccessoryRecipeElementPresenter : TilePresenterBase<AccessoryRecipeElement>
{
    private AccessoryItemPicture[] needs = [];

    [Stored]
    public AccessoryHeading Heading { get; set; } = null!;

    /// <summary>Has a picture for as many things as a recipe may need.</summary>
    [Stored]
    public PanelBase NeedMaterials { get; set; } = null!;

    [Stored]
    public PanelBase BaseSkills { get; set; } = null!;

    [Stored]
    public SupportSkillIconPresenter SkillPrefab { get; set; } = null!;

    [Stored]
    public Button Luck { get; set; } = null!;

    [Stored]
    public Button ExtraEffect { get; set; } = null!;

    [Stored]
    public Button CanCreateSubmit { get; set; } = null!;

    [Stored]
    public Button CanNotCreateSubmit { get; set; } = null!;

    [Stored]
    public AccessoryFavoriteRecipePresenter FavoritePresenter { get; set; } = null!;

    [Stored]
    public UIElement New { get; set; } = null!;

    private AccessoryRecipe Recipe => Model.AccessoryRecipe;

    public override void ReplaceModel(AccessoryRecipeElement model)
    {
        base.ReplaceModel(model);
        var canCreate = model.CanCreate();
        Heading.ShowRecipe(Recipe.BaseAccessory);
        Heading.Picture.IsDimmed = !canCreate;
        New.Show(Recipe.IsNew);
        CanCreateSubmit.Show(canCreate);
        CanNotCreateSubmit.Show(!canCreate);
        FavoritePresenter.UpdateModel(Recipe);
        BaseSkills.Refill(SkillPrefab, Recipe.BaseAccessoryBaseSkills, (icon, skill) => icon.Initialize(skill, SceneShared));
        foreach (var (index, need) in needs.Index())
        {
            need.Show(index < Recipe.Requirements.Length);
            if (Recipe.Requirements.ElementAtOrDefault(index) is { } item)
            {
                BindTapOrHold(need, () => Explain(item));
                var isShort = !canCreate && item.GetUserHasNum() < item.Num;
                need.ShowItem(item, countColor: isShort ? SolvaneColor.UIFontColor.Decrease : null);
                need.IsDimmed = isShort;
            }
        }

        model.RecipeDisplaySwitchType.Subscribe(shown =>
        {
            NeedMaterials.ShowInPlace(shown == AccessoryRecipeDisplaySwitchType.RequiredMaterials);
            BaseSkills.ShowInPlace(shown == AccessoryRecipeDisplaySwitchType.BaseEffect);
        }).AddTo(ModelDependentDisposables);
        Bind(Luck, () => NavigationService.Current.ShowPopupAsync(
            new AccessoryDetailLuckBonusSceneArgs(Recipe.BaseAccessoryId, Recipe.AccessoryCommonInfo.LuckBonusResponses, currentLuck: null)));
        Bind(ExtraEffect, () => NavigationService.Current.ShowPopupAsync(new AccessorySkillListSceneArgs(Recipe.BaseAccessoryId, Recipe.AccessoryCommonInfo.ExtraSkillsAll)));
        Bind(CanCreateSubmit, () => model.NavigateConfirm());
        Bind(CanNotCreateSubmit, () => model.NavigateConfirm());
    }

    protected override void InitializeParts(AccessoryRecipeElement first)
    {
        needs = [.. NeedMaterials.GetComponentsInChildren<AccessoryItemPicture>(true)];
        Heading.Initialize(Unit.Default, SceneShared);
        FavoritePresenter.Initialize(Unit.Default, SceneShared);
    }

    protected override IObservable<Unit> OnTap() => Model.Explain(AccessoryCommonInfoViewType.Book);

    protected override IObservable<Unit> OnLongPress() => OnTap();

    private static IObservable<Unit> Explain(SolvaneObjectBase item) => NavigationService.Current.NavigateAsync(
        item is AccessoryObject accessory ? new AccessoryCommonInfoPopupSceneArgs(accessory.RecipeId, AccessoryCommonInfoViewType.Book) : new AccessoryMaterialDetailSceneArgs(item.ObjectId),
        keepCurrentScene: true);
}
