using Solvane.Quorin.Areas.Guild.Presenters;
using Solvane.Quorin.Areas.Guild.Scripts;
using Solvane.Share.Responses.Guild;

namespace Solvane.Quorin.Areas.Guild.Scenes;

public sealed class GuildSearchSceneArgs(GuildSearchCondition condition, bool isIndividual) : SolvaneSceneArgsBase(SceneNames.GuildSearch)
{
    public GuildSearchCondition Condition => condition;

    /// <summary>The player has no guild and may ask to join one.</summary>
    public bool IsIndividual => isIndividual;
}

/// <summary>A form whose button leads to what is found.</summary>
public abstract class SearchFormSceneBase : GuildPageSceneBase
{
    [Stored]
    public GuildConditionPresenter Form { get; set; } = null!;

    [Stored]
    public Button SearchButton { get; set; } = null!;

    protected virtual GuildSearchCondition FirstCondition => GuildSearchCondition.Load();

    protected abstract SceneArgsBase ResultsOf(GuildSearchCondition condition);

    /// <summary>Who comes back from the results finds the form as they left it.</summary>
    protected override void Fill(Arrival arrival)
    {
        if (arrival == Arrival.Anew)
        {
            Form.Condition = FirstCondition;
        }
    }

    protected override void InitializeCore()
    {
        Form.Initialize(ConditionPurpose.Search, SceneShared);
        Link(SearchButton, () => ResultsOf(Form.Condition));
    }
}

/// <summary>What kind of guild to look for. The last search is remembered.</summary>
public sealed class GuildSearchConditionScene : SearchFormSceneBase
{
    protected override SceneArgsBase ResultsOf(GuildSearchCondition condition)
    {
        condition.Save();
        return new GuildSearchSceneArgs(condition, ((GuildSearchConditionSceneArgs)RawArg!).IsIndividual);
    }

    protected override IObservable<Unit> Back() => GuildModelBase.NavigateOwnGuild(FirstView.GuildNavi);
}

/// <summary>Guilds that recruit. One that the player has asked leaves the list.</summary>
public sealed class GuildSearchScene : GuildListSceneBase<GuildResponse>
{
    protected override Enum EmptyText => Term.Guild.NotFoundSearchResultGuilds;

    private GuildSearchSceneArgs Args => (GuildSearchSceneArgs)RawArg!;

    protected override IObservable<(GuildResponse[] Items, int Page)> FetchAsync(int number)
    {
        var wish = Args.Condition;
        return new SolvaneClient().Guild
            .SearchRecruitGuildAsync(
                wish.BattleEntryId1, wish.BattleEntryId2, wish.Atmosphere, wish.Experience, wish.AutoJoin, number, wish.IsRecruitFighter, wish.IsRecruitSorcerer, wish.IsRecruitHunter, wish.IsRecruitHealer)
            .Select(static reply => (reply.GuildResponsies, reply.Page));
    }

    protected override void AddRow(GuildResponse item) => AddCard(
        new() { Model = item, ActionTitle = Term.Guild.Petition, Button = Args.IsIndividual ? ButtonSetting.Default : ButtonSetting.DefaultAndDisableColor },
        () => Args.IsIndividual
            ? OtherGuildModel.JoinRequest(item.Name, item.GuildId, null, Observer.Create<long>(id => Remove(guild => guild.GuildId == id)))
            : GuildDialogs.Tell(Term.Guild.JoinRequestErrorTitle, Term.Guild.NotAllowRequestJoinByGuildMember));
}
