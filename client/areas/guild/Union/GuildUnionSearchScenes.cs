/*
 * Searches for unions to join and for guilds without a union, each with a form scene and a results
 * scene. A form turns its condition into the args of the results scene, which sends it to the
 * server page by page and adds a card for each hit. IsIndividual travels along unchanged and
 * decides whether the cards offer requests. Each reply also brings the ids already asked, from
 * which a card's first button is chosen; later the actions swap it.
 */
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scenes;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Quorin.Areas.GuildUnion.Presenters;
using Solvane.Quorin.Areas.GuildUnion.Scripts;
using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Responses.Guild;
using Solvane.Share.Responses.GuildUnion;
using Solvane.Tools;

namespace Solvane.Quorin.Areas.GuildUnion.Scenes;

/// <param name="sceneName">A form or its results.</param>
/// <param name="isIndividual">The guild is in no union, and may ask for one.</param>
public abstract class UnionSearchSceneArgs(string sceneName, bool isIndividual) : SceneArgsBase(sceneName)
{
    public bool IsIndividual => isIndividual;

    /// <summary>
    /// A form can be opened without a condition, so this starts as a new one; the results scene
    /// gets the one chosen in the form.
    /// </summary>
    public GuildSearchCondition Condition { get; init; } = new();
}

public sealed class GuildUnionSearchSceneArgs(bool isIndividual) : UnionSearchSceneArgs(SceneNames.GuildUnionSearch, isIndividual);

public sealed class GuildUnionSearchListSceneArgs(bool isIndividual) : UnionSearchSceneArgs(SceneNames.GuildUnionSearchList, isIndividual);

public sealed class GuildUnionSearchNotGuildsSceneArgs(bool isIndividual) : UnionSearchSceneArgs(SceneNames.GuildUnionSearchNotGuilds, isIndividual);

public sealed class GuildUnionSearchNotGuildsListSceneArgs(bool isIndividual) : UnionSearchSceneArgs(SceneNames.GuildUnionSearchNotGuildsList, isIndividual);

/// <summary>What kind of union to look for.</summary>
public sealed class GuildUnionSearchScene : SearchFormSceneBase
{
    /// <summary>
    /// A key in the stored preferences, not a type name to keep in step with renames: if it
    /// changes, a condition stored under it is no longer found.
    /// </summary>
    private const string ConditionKey = "Solvane.Quorin.Logics.GuildUnion.GuildUnionSearchCondition";

    protected override GuildSearchCondition FirstCondition => PreferenceStoreEx.GetSerializableObject<GuildSearchCondition>(ConditionKey) ?? new();

    /// <summary>
    /// The cast holds while the scene is opened with union search args. IsIndividual must be passed
    /// on, or the results would offer the wrong buttons.
    /// </summary>
    protected override SceneArgsBase ResultsOf(GuildSearchCondition condition) => new GuildUnionSearchListSceneArgs(((UnionSearchSceneArgs)RawArg!).IsIndividual) { Condition = condition };
}

/// <summary>What kind of guild without a union to look for.</summary>
public sealed class GuildUnionSearchNotGuildsScene : SearchFormSceneBase
{
    protected override SceneArgsBase ResultsOf(GuildSearchCondition condition) =>
        new GuildUnionSearchNotGuildsListSceneArgs(((UnionSearchSceneArgs)RawArg!).IsIndividual) { Condition = condition };
}

/// <summary>Unions that a guild can ask to join.</summary>
public sealed class GuildUnionSearchListScene : GuildListSceneBase<GuildUnionResponse>
{
    /// <summary>
    /// Replaced by each fetched page, so it speaks for the unions of the latest page alone.
    /// </summary>
    private long[] requestingGuildUnionIds = [];

    [Stored]
    public GuildUnionListItemPresenter UnionCard { get; set; } = null!;

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected override Enum EmptyText => Term.Guild.NotFoundSearchResult;

    private UnionSearchSceneArgs Args => (UnionSearchSceneArgs)RawArg!;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        // A page without hits has nothing after it, so NextButton is disabled.
        Items.Subscribe(unions => List.NextButton.SetInteractableWithSwitchPattern(unions.Length > 0)).AddTo(LifetimeDisposables);
    }

    protected override IObservable<(GuildUnionResponse[] Items, int Page)> FetchAsync(int number) => new SolvaneClient().GuildUnion
        .SearchGuildUnionAsync(Args.Condition.BattleEntryId1, Args.Condition.BattleEntryId2, Args.Condition.Atmosphere, Args.Condition.Experience, number)
        .Do(reply => requestingGuildUnionIds = reply.RequestingGuildUnionIds)
        .Select(static reply => (reply.Unions, reply.Page));

    protected override void AddRow(GuildUnionResponse item)
    {
        var card = Add(UnionCard);
        card.Initialize(new(item, GetButtonSetting(item)), SceneShared);
        // Do runs after the request has succeeded, so a cancelled dialog or a refusal leaves the
        // card on its old button.
        BindRow(card.ActionButton, () => GuildUnionModel.JoinRequest(item.Id).Do(_ => card.SetButton(ButtonSettingUnion.Cancel)));
        BindRow(card.NagativeButton, () => GuildUnionModel.CancelJoinRequest(item.Id, RequestSearch).Do(_ => card.SetButton(ButtonSettingUnion.Join)));
    }

    /// <summary>
    /// IsIndividual is checked first: when it is false, even a union already asked is ListOnly.
    /// Otherwise requesting ids [12, 30] give union 12 Cancel and union 13 Join.
    /// </summary>
    private ButtonSettingUnion GetButtonSetting(GuildUnionResponse union) =>
        !Args.IsIndividual ? ButtonSettingUnion.ListOnly
        : requestingGuildUnionIds.Contains(union.Id) ? ButtonSettingUnion.Cancel
        : ButtonSettingUnion.Join;
}

/// <summary>Guilds with which a guild can form a union.</summary>
public sealed class GuildUnionSearchNotGuildsListScene : GuildListSceneBase<GuildResponse>
{
    private long[] requestingFormationsGuildIds = [];

    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    protected override Enum EmptyText => Term.Guild.NotFoundSearchResultGuilds;

    private UnionSearchSceneArgs Args => (UnionSearchSceneArgs)RawArg!;

    /// <summary>
    /// Do sets the ids before Select passes the items on, so GetButtonSetting sees those of the
    /// same page.
    /// </summary>
    protected override IObservable<(GuildResponse[] Items, int Page)> FetchAsync(int number) => new SolvaneClient().GuildUnion
        .SearchNotUnionGuildsAsync(Args.Condition.BattleEntryId1, Args.Condition.BattleEntryId2, Args.Condition.Atmosphere, Args.Condition.Experience, number)
        .Do(reply => requestingFormationsGuildIds = reply.RequestingFormationsGuildIds)
        .Select(static reply => (reply.GuildResponsies, reply.Page));

    protected override void AddRow(GuildResponse item)
    {
        // Declared apart from the call since the lambdas below use card, and C# rejects a variable
        // used before it is assigned. They run on a tap, when AddCard has returned.
        GuildListItemPresenter card = null!;
        card = AddCard(
            new()
            {
                Model = item,
                MessaseType = MessaseType.UnionApeal,
                ActionTitle = Term.Guild.Petition,
                NagativeTitle = Term.Guild.CancelJoinRequest,
                Button = GetButtonSetting(item),
            },
            () => GuildUnionModel.RequestFormation(item.Name, item.GuildId).Do(_ => card.SetButton(ButtonSetting.Nagative)),
            () => GuildUnionModel.CancelRequestFormation(item.GuildId, RequestSearch).Do(_ => card.SetButton(ButtonSetting.Default)));
    }

    /// <summary>
    /// The same order of checks as for unions, with Hidden where the guild is just browsing.
    /// </summary>
    private ButtonSetting GetButtonSetting(GuildResponse guild) =>
        !Args.IsIndividual ? ButtonSetting.Hidden
        : requestingFormationsGuildIds.Contains(guild.GuildId) ? ButtonSetting.Nagative
        : ButtonSetting.Default;
}
