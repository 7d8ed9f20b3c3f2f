/*
 * Opens a popup on one recipe and lets the player page through the book's entries. The arguments
 * may come with or without the recipe's info: ArriveAsync has CompleteAsync fetch it if it's
 * missing, and Fill then needs it to be there. Each page turn fetches the next entry and hands it
 * to the presenter, whose Model, not the arguments, is therefore what OnReturn draws again.
 */
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using AccessoryBook = Solvane.Quorin.Areas.Book.Scripts.AccessoryBook.AccessoryBook;

namespace Solvane.Quorin.Areas.Accessory.Scenes;

/// <param name="accessoryCommonInfo">Without it the popup asks the server.</param>
/// <param name="accessoryBook">The book whose entries the player can turn to.</param>
public sealed class AccessoryCommonInfoPopupSceneArgs(
    int recipeId,
    AccessoryCommonInfoViewType accessoryCommonInfoViewType,
    AccessoryCommonInfo? accessoryCommonInfo = null,
    int? accessoryId = null,
    bool isGrayoutIcon = false,
    bool canOpenMaterialDetail = true,
    AccessoryBook? accessoryBook = null) : PopupSceneArgsBase(SceneNames.AccessoryCommonInfoPopup)
{
    public int RecipeId => recipeId;

    public AccessoryBook? AccessoryBook => accessoryBook;

    /// <summary>
    /// Info that is handed in is adapted to the wanted view type; otherwise this stays null until
    /// CompleteAsync has run.
    /// </summary>
    public AccessoryCommonInfo? AccessoryCommonInfo { get; private set; } = accessoryCommonInfo?.As(accessoryCommonInfoViewType);

    /// <summary>
    /// The reply is stored, so a further call returns at once without asking the server. Grey-out,
    /// accessory id and material links apply to fetched info; info that was handed in doesn't take
    /// them from here.
    /// </summary>
    public IObservable<Unit> CompleteAsync() => AccessoryCommonInfo is not null
        ? Observable.ReturnUnit()
        : AccessoryCommonInfo.GetInfo(recipeId)
            .Do(reply => AccessoryCommonInfo = new(reply, accessoryCommonInfoViewType, accessoryId, isGrayoutIcon, canOpenMaterialDetail))
            .ToUnit();
}

/// <summary>What a recipe makes, and from what.</summary>
public sealed class AccessoryCommonInfoPopupScene : ArgumentPopupSceneBase<AccessoryCommonInfoPopupSceneArgs>
{
    /// <summary>
    /// The book's entries in the order in which the pager counts them; empty without a book, which
    /// hides the arrows.
    /// </summary>
    private (int RecipeId, bool HasAccessory)[] entries = [];

    [Stored]
    public AccessoryCommonInfoPresenter AccessoryCommonInfoPresenter { get; set; } = null!;

    [Stored]
    public AccessoryPager Pager { get; set; } = null!;

    [Stored]
    public Button Close { get; set; } = null!;

    protected override void InitializeCore()
    {
        AccessoryCommonInfoPresenter.Initialize(Unit.Default, SceneShared);
        Pager.Steps.SubscribeWithCondition(CanUserInput, MoveNext).AddTo(LifetimeDisposables);
        RegisterAsDefaultCancelButton(Close);
    }

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => Args.CompleteAsync();

    protected override void Fill(AccessoryCommonInfoPopupSceneArgs args)
    {
        entries = [.. args.AccessoryBook?.AccessoryBookUnits.Select(static unit => (unit.RecipeId, unit.HasAccessory)) ?? []];
        AccessoryCommonInfoPresenter.ShowRecipe(args.AccessoryCommonInfo!);
        // FindIndex gives -1 if the recipe isn't in the book. The pager then stands past the end:
        // among 5 entries a step forward leads to entry 0 and a step back to entry 4.
        Pager.SetPlace(Array.FindIndex(entries, entry => entry.RecipeId == args.RecipeId), entries.Length);
    }

    /// <summary>What the player holds may have changed.</summary>
    protected override void OnReturn() => AccessoryCommonInfoPresenter.ShowRecipe(AccessoryCommonInfoPresenter.Model);

    private IObservable<Unit> MoveNext(int step)
    {
        // Looks ahead without moving the pager. Turn takes the step once the reply is there, so a
        // failed request leaves the pager at the card still shown.
        var (recipeId, hasAccessory) = entries[Pager.IndexAfter(step)];
        return AccessoryCommonInfo.GetInfo(recipeId).SelectMany(reply =>
        {
            AccessoryCommonInfoPresenter.ShowRecipe(new(reply, AccessoryCommonInfoViewType.Book, isGrayoutIcon: !hasAccessory));
            return Pager.Turn(step);
        });
    }
}
