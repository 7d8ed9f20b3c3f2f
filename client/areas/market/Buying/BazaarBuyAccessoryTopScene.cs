using System.Globalization;
using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Bazaar.Presenters;
using Solvane.Quorin.Areas.Bazaar.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Data.Accessory;
using Solvane.Share.Responses.Bazaar;

namespace Solvane.Quorin.Areas.Bazaar.Scenes;

public sealed class BazaarBuyAccessoryTopSceneArgs() : SceneArgsBase(SceneNames.BazaarBuyAccessoryTop);

/// <summary>The form on which the player describes the accessory that they want.</summary>
public sealed class BazaarBuyAccessoryTopScene : BazaarSearchSceneBase
{
    private const string Any = "全部";

    private BazaarAccessorySearchCategoryResponse[] skills = [];
    private Wish wish = new();

    [Stored]
    public AccessoryCategoryFilterPresenter AccessoryCategoryFilterPresenter { get; set; } = null!;

    [Stored]
    public InputVariableDigitNumPresetnter InputVariableDigitNumPresetnter { get; set; } = null!;

    [Stored]
    public Button SelectSkillType { get; set; } = null!;

    [Stored]
    public Button SelectItem { get; set; } = null!;

    [Stored]
    public Button SelectRank { get; set; } = null!;

    [Stored]
    public Button SelectQuality { get; set; } = null!;

    [Stored]
    public Button Submit { get; set; } = null!;

    public ReactiveProperty<AccessoryCategory> SelectedAccessoryCategory { get; } = new(AccessoryCategory.None);

    private int[] SkillTypeIds => [.. skills.Where(skill => skill.SupportSkillGroupId == wish.Group && (wish.Type ?? skill.SupportSkillTypeId) == skill.SupportSkillTypeId)
        .Select(static skill => skill.SupportSkillTypeId)];

    private AccessoryCategory? Category => SelectedAccessoryCategory.Value == AccessoryCategory.None ? null : SelectedAccessoryCategory.Value;

    protected override IObservable<Unit> ArriveAsync(Arrival arrival) => BazaarAccessory.SearchAccessoryTop().Do(reply => (skills, Recommended) = (reply.BazaarAccessorySearchCategoryResponses, reply.BazaarRecommendItemResponses)).ToUnit();

    protected override void InitializeCore()
    {
        base.InitializeCore();
        AccessoryCategoryFilterPresenter.Initialize(SelectedAccessoryCategory, SceneShared);
        InputVariableDigitNumPresetnter.Initialize(null!, SceneShared);
        SelectedAccessoryCategory.Subscribe(_ => Change(wish with { Recipe = null })).AddTo(LifetimeDisposables);
        BindClick(SelectSkillType, ChooseSkill);
        BindClick(SelectItem, ChooseItem);
        BindClick(SelectRank, () => Choose("稀有度選擇", Choices<AccessoryRank>(static rank => rank.ToTermText()), wish.Rank)
            .Select(rank => Change(wish with { Rank = rank, Recipe = wish.Recipe is { } piece && rank is not null && RankOf(piece) != rank ? null : wish.Recipe })));
        BindClick(SelectQuality, () => Choose(Term.Bazaar.BuyAccessoryTopQualitySelect.GetTerm(), Choices<AccessoryQuality>(static quality => quality.ToTermText()), wish.Quality)
            .Select(quality => Change(wish with { Quality = quality })));
        BindClick(Submit, () => BazaarAccessory
            .SearchAccessory(wish.Recipe?.RecipeId, SkillTypeIds, Category, wish.Rank, wish.Quality, wish.Type, wish.Type is null ? 0 : InputVariableDigitNumPresetnter.CurrentNum.Value)
            .SelectMany(found => OpenAccessoriesAsync(found, SelectedAccessoryCategory)));
    }

    protected override void Fill(Arrival arrival)
    {
        base.Fill(arrival);
        if (arrival == Arrival.Anew)
        {
            SelectedAccessoryCategory.Value = AccessoryCategory.None;
            Change(new());
        }
    }

    private static int RankOf(BazaarAccessorySearchItemNameResponse piece) => (int)AccessoryMasterCache.ByRecipeId[piece.RecipeId].First().Rank;

    private static IEnumerable<(int Id, string Label)> Choices<T>(Func<T, string> name)
        where T : struct, Enum =>
        Enum.GetValues<T>().Select(value => (Id: Convert.ToInt32(value, CultureInfo.InvariantCulture), name(value))).Where(static choice => choice.Id != 0);

    /// <summary>Gives none for "any", and nothing at all if the player cancels.</summary>
    private static IObservable<int?> Choose(string title, IEnumerable<(int Id, string Label)> choices, int? present, bool isIsolateFirst = false) => NavigationService.Current
        .PopupAsync<string?>(new SelectListPopupSceneArgs
        {
            Title = title,
            ItemList = [("0", Any), .. choices.Select(static choice => ($"{choice.Id}", choice.Label))],
            SelectedKey = $"{present ?? 0}",
            IsIsolateFirst = isIsolateFirst,
        })
        .Where(static key => !string.IsNullOrEmpty(key))
        .Select(static key => key == "0" ? default(int?) : int.Parse(key!, CultureInfo.InvariantCulture));

    private IObservable<Unit> ChooseSkill() => Choose(
            Term.Bazaar.BuyAccessoryTopSkillTypeSelect.GetTerm(), skills.Select(static skill => (skill.SupportSkillGroupId, skill.SupportSkillGroupName)).Distinct(), wish.Group)
        .Do(group => Change(wish with { Group = group, Type = null, Recipe = group == wish.Group ? wish.Recipe : null }))
        .Select(group => Array.FindAll(skills, skill => skill.SupportSkillGroupId == group))
        .Where(static types => types.Length > 0)
        .SelectMany(static types => Choose(types[0].SupportSkillGroupName, types.Select(static skill => (skill.SupportSkillTypeId, skill.SupportSkillTypeName)), present: null, isIsolateFirst: true))
        .Select(type => Change(wish with { Type = type }));

    private IObservable<Unit> ChooseItem() => BazaarAccessory.GetAccessoryNames(SkillTypeIds, (int?)Category, wish.Rank).SelectMany(names => names.Length == 0
        ? TellNothingFound()
        : OpenAsync(new BazaarBuyAccessorySearchSelectSceneArgs(
            Array.ConvertAll(names, static name => name.RecipeId), id => Observable.Return(Change(wish with { Recipe = Array.Find(names, name => name.RecipeId == id) })))));

    private Unit Change(Wish changed)
    {
        var type = Array.Find(skills, skill => skill.SupportSkillTypeId == changed.Type);
        if (changed.Type != wish.Type)
        {
            InputVariableDigitNumPresetnter.Setting.Value = type is null ? null : new(type.DecimalPlace, type.MaxNum, 0, "+", type.Suffix);
        }

        wish = changed;
        InputVariableDigitNumPresetnter.Show(type is not null);
        BazaarAction.Write(SelectSkillType, type?.SupportSkillTypeName ?? Array.Find(skills, skill => skill.SupportSkillGroupId == wish.Group)?.SupportSkillGroupName ?? Any);
        BazaarAction.Write(SelectItem, wish.Recipe?.Name ?? Term.Bazaar.BuyAccessoryNotSelected.GetTerm());
        BazaarAction.Write(SelectRank, ((AccessoryRank?)wish.Rank)?.ToTermText() ?? Any);
        BazaarAction.Write(SelectQuality, ((AccessoryQuality?)wish.Quality)?.ToTermText() ?? Any);
        return Unit.Default;
    }

    private sealed record Wish(int? Group = null, int? Type = null, BazaarAccessorySearchItemNameResponse? Recipe = null, int? Rank = null, int? Quality = null);
}
