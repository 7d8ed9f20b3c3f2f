using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Service.Api;
using Solvane.Service2.Api2;
using Solvane.Share.Enums;
using Solvane.Share.Responses.Avatar;
using Solvane.Share.Responses.Tutorial;
using static Solvane.Share.Enums.MainTutorialStatus;

namespace Server.Tests;

public class TutorialTests : ServerTest
{
    private static readonly ObjectCategory[] money = [ObjectCategory.Jewel, ObjectCategory.Gil, ObjectCategory.JobPoint, ObjectCategory.FriendPoint];

    [Theory]
    [InlineData(RoleType.Fighter)]
    [InlineData(RoleType.Sorcerer)]
    [InlineData(RoleType.Hunter)]
    [InlineData(RoleType.Healer)]
    public async Task Who_repeats_everything_ends_the_tutorial_as_who_skips_everything(RoleType role)
    {
        var (patient, hasty) = (await BeginAsync(), await BeginAsync());
        Assert.Equal(await WalkAsync(hasty, role, tries: 1), await WalkAsync(patient, role, tries: 3));
        Assert.Equal(await StateOf(hasty), await StateOf(patient));
    }

    [Fact]
    public async Task A_choice_cannot_be_left_out_or_made_again()
    {
        var ann = await BeginAsync();
        var tutorial = ann.Service<ITutorial>();
        await RefusalOf(tutorial.UpdateMainTutorialStatusAsync().Reply);
        await RefusalOf(ChooseAsync(ann, RoleType.None));
        await ChooseAsync(ann, RoleType.Healer);
        await RefusalOf(ChooseAsync(ann, RoleType.Fighter));
        Assert.Equal((RoleType.Healer, AssetDownload2), await TurnOf(ann, static player => (player.Role, player.Section<TutorialState>().Main)));
    }

    [Theory]
    [InlineData(Battle2, 2)]
    [InlineData(Battle3, 3)]
    [InlineData(Battle4, 13)]
    public async Task The_party_before_a_first_quest_is_the_one_that_fights(MainTutorialStatus step, int lesson)
    {
        var ann = await BeginAsync();
        await ChooseAsync(ann, RoleType.Hunter);
        var quest = await TurnOf(ann, player =>
        {
            while (player.Section<TutorialState>().Main < step)
            {
                Get<FirstRun>().Advance(player);
            }

            return FirstRun.QuestOf(step)!.Value;
        });

        var shown = await ann.Service<IQuest>().GetQuestCpuPlayersAsync(quest.Id, quest.Difficulty, RoleType.Hunter).Reply;
        var fight = await ann.Service<ITutorialQuest>().GetTutorialQuestMasterAsync(lesson).Reply;

        Assert.Equal(
            fight.PlayerMasters.Where(static member => !member.IsUser).Select(static member => ((int)member.FixedPosition, member.Player.Name)),
            shown.CpuPlayerPositions.Select(static member => ((int)member.Position, member.CpuPlayer.Name)));
        var deck = await TurnOf(ann, player => Get<Loadouts>().Of(player, player.DeckOf(player.Role)));
        var user = fight.PlayerMasters.Single(static member => member.IsUser).Player;
        Assert.Equal(deck.Status.MaxHp, user.Hp);
        Assert.Subset(user.CommandSkills.Select(static skill => skill.CommandSkillId).ToHashSet(), deck.Skills.Where(static slot => slot.CharacterId is not null).Select(static slot => slot.SkillId).ToHashSet());
    }

    [Fact]
    public async Task After_its_end_the_tutorial_pays_nothing_more()
    {
        var ann = await BeginAsync();
        await WalkAsync(ann, RoleType.Hunter, tries: 1);
        var before = await StateOf(ann);
        Assert.Equal(End, (await ann.Service<ITutorial>().UpdateMainTutorialStatusAsync().Reply).MainTutorialStatus);
        await RefusalOf(ann.Service<ITutorialQuest>().GetTutorialQuestBattleResultAsync(2).Reply);
        Assert.Equal(before, await StateOf(ann));
    }

    private static IObservable<UserTutorialResponse> ChooseAsync(GameClient player, RoleType role, string name = "", AvatarInfoResponse? look = null) =>
        player.Service<ITutorial>().UpdateMainTutorialStatusAndUserSettingsAsync(
            name, role, look?.AvatarSex ?? default, look?.AvatarFaceId ?? 0, look?.AvatarEyeColorId ?? 0, look?.AvatarHairId ?? 0, look?.AvatarHairColorId ?? 0, look?.VoiceId ?? 0).Reply;

    /// <summary>From the first choice to the end, with a restart of the game at each step. The answer is the steps.</summary>
    private async Task<MainTutorialStatus[]> WalkAsync(GameClient player, RoleType role, int tries)
    {
        var (tutorial, quests, steps) = (player.Service<ITutorial>(), player.Service<ITutorialQuest>(), new List<MainTutorialStatus>());
        while ((await tutorial.GetUserTutorialDataAsync().Reply).MainTutorialStatus is not End and var step)
        {
            steps.Add(step);
            for (var i = 0; i < tries; i++)
            {
                switch (step)
                {
                    case AssetDownload1AndRoleSelection:
                        await tutorial.GetInitialAssetsDownloadDataAsync().Reply;
                        break;
                    case Battle1:
                        Assert.Null(await quests.GetTutorialQuestBattleResultAsync(0).Reply);
                        break;
                    case FirstStory when tries > 1:
                        await player.Service<IQuest>().MarkScenarioAsReadAndUnlockNextsAsync(FirstRun.QuestOf(step)!.Value.Id, fromLobby: false).Reply;
                        break;
                    case >= Battle2 and <= Battle4 when tries > 1:
                        var result = await quests.GetTutorialQuestBattleResultAsync(step == Battle2 ? 2 : 3).Reply;
                        Assert.Equal((i == 0, i == 0), (result.IsFirstClear, result.TotalCharacterExp > 0));
                        Assert.All(result.UserCharacterExps, trained => Assert.Equal(result.TotalCharacterExp, trained.AfterExp - trained.BeforExp));
                        break;
                    case FirstGacha when tries > 1:
                        await player.Service<IGacha>().DrawGachaWithCountAsync(Get<FirstRun>().GachaId, GachaPlace.None, 1).Reply;
                        break;
                }
            }

            var next = await (step switch
            {
                AssetDownload1AndRoleSelection => ChooseAsync(player, role),
                UserSetting => ChooseAsync(player, role, "小燈籠", await TurnOf(player, static player => player.Looks.Shown)),
                _ => tutorial.UpdateMainTutorialStatusAsync().Reply,
            });
            Assert.True(next.MainTutorialStatus > step);
        }

        return [.. steps];
    }

    private async Task<GameClient> BeginAsync()
    {
        var player = await JoinAsync(PreparedPlayer.New);
        await TurnOf(player, Get<FirstRun>().Begin);
        return player;
    }

    /// <summary>What the tutorial gives, without whom luck brings.</summary>
    private Task<string> StateOf(GameClient client) => TurnOf(client, player => string.Join(
        '\n',
        $"{player.Name} {player.Role} exp {player.Exp} characters {player.Characters.Count} summons {player.Summons.History.Count}",
        $"things {string.Join(' ', Get<Stacks>().Categories.SelectMany(kind => Get<Stacks>().Of(player, kind).Select(stack => $"{kind}:{stack.Id}:{stack.Count}")))}",
        $"money {string.Join(' ', Array.ConvertAll(money, kind => $"{kind}:{Get<Possessions>().Count(player, kind, 0)}"))}",
        $"quests {string.Join(' ', player.Quests.Select(static quest => $"{quest.QuestId}:{quest.State}:{quest.Clears}"))}",
        $"deeds {string.Join(' ', Enum.GetValues<Deed>().Select(deed => $"{deed}:{Get<Deeds>().Count(player, deed)}"))}",
        $"jobs {string.Join(' ', player.JobNodes.SelectMany(static job => job.Value.Select(node => $"{job.Key}:{node}")))}",
        $"gifts {player.GiftBox.Gifts.Count}"));
}
