/*
 * Checks the small rules attached to enumerations: the order of tutorial steps, flag sets, guild
 * battle standings, quest listing, equipment and animation names. Each test calls the extension or
 * helper methods directly and keeps no state. Many cases cast a bare number to an enumeration, to
 * show what happens to values for which a rule has no answer.
 */
using Solvane.Share.Enums;
using Solvane.Share.Logics.Accessory;
using Solvane.Share.Logics.Battle;
using Solvane.Share.Logics.EventQuest;
using Solvane.Share.Logics.Job;
using Solvane.Share.Responses.Job;
using Solvane.Share.Responses.Quest;

namespace Contracts.Tests.Rules;

public class EnumRuleTests
{
    [Fact]
    public void The_main_tutorial_leads_from_start_to_end_without_the_steps_it_skips()
    {
        var way = new List<MainTutorialStatus> { MainTutorialStatus.None };
        // The walk must stop at End because Next throws there. A cycle among the steps would keep
        // this loop running forever.
        while (way[^1] != MainTutorialStatus.End)
        {
            way.Add(way[^1].Next());
        }

        // GetValues sorts by number, so the walk has to visit the steps in ascending order and
        // leave out just these two.
        Assert.Equal(Enum.GetValues<MainTutorialStatus>().Except([MainTutorialStatus.InitialGacha, MainTutorialStatus.Mission]), way);
        // A player who stands on a skipped step still gets a way forward.
        Assert.Equal(MainTutorialStatus.AssetDownload2, MainTutorialStatus.InitialGacha.Next());
        Assert.Equal("チュートリアル終了のたNext無し", Assert.Throws<NotSupportedException>(() => MainTutorialStatus.End.Next()).Message);
    }

    [Fact]
    public void Small_tutorials_take_the_next_step_there_is()
    {
        // Numbers given by cast are handled per enumeration: 50 moves on to End here, while 5 and
        // 1000 below throw, each with its own exception type.
        Assert.Equal(AccessoryTutorialStatus.End, ((AccessoryTutorialStatus)50).Next());
        Assert.Equal(GuildTutorialStatus.GuildMaster, GuildTutorialStatus.AfterJoined.Next());
        Assert.Equal("チュートリアル終了のためNext無し", Assert.Throws<NotSupportedException>(() => GuildTutorialStatus.End.Next()).Message);
        Assert.Throws<NotSupportedException>(() => ((GuildBattleTutorialStatus)5).Next());
        Assert.Throws<InvalidOperationException>(() => ((MainTutorialStatus)1000).Next());
    }

    [Fact]
    public void Roles_and_elements_come_out_of_their_sets_in_order()
    {
        Assert.Equal([RoleType.Fighter, RoleType.Sorcerer, RoleType.Hunter, RoleType.Healer], CharacterRoleTypes.All.ToRoleTypes());
        Assert.Equal([RoleType.Hunter], CharacterRoleTypes.Supporter.ToRoleTypes());
        // None has no bits, so a plain mask test could call it part of every set; it must be
        // refused even by All.
        Assert.False(CharacterRoleTypes.All.IsSuitable(RoleType.None));
        // The string is compared with the exception's ParamName, not with its message, so the
        // whole sentence has to be passed as the parameter name.
        Assert.Throws<ArgumentOutOfRangeException>("roleType: 0が入力されました", () => RoleType.None.ToCharacterRoleTypes());
        // 127 sets the lowest seven bits, and the result has to match AllArray in order as well as
        // content.
        Assert.Equal(ElementsExtensions.AllArray, ((Elements)127).AsEnumerable());
        Assert.Empty(Elements.None.AsEnumerable());
    }

    /// <summary>
    /// The Dead bit is required. A reserved resurrection may stand beside it, but a reserved dying
    /// action means that something is still to come.
    /// </summary>
    [Theory]
    [InlineData(DeadType.Dead, true)]
    [InlineData(DeadType.Dead | DeadType.ReserveResurrectAction, true)]
    [InlineData(DeadType.Dead | DeadType.ReserveDyingAction, false)]
    [InlineData(DeadType.None, false)]
    public void Death_is_complete_when_nothing_but_resurrection_is_left(DeadType value, bool expected) =>
        Assert.Equal(expected, value.IsCompleteDead());

    [Fact]
    public void Bits_of_any_enumeration_can_be_set_and_compared()
    {
        Assert.Equal(DeadType.ReserveDyingAction, (DeadType.Dead | DeadType.ReserveDyingAction).RemoveFlag(DeadType.Dead));
        // Bit 40 lies beyond 32 bits, so it would be lost if Set worked through an int.
        Assert.Equal((GachaPlaces)(1L << 40 | 1), ((GachaPlaces)(1L << 40)).Set(GachaPlaces.FighterTab, true));
        // Is compares the whole value and, unlike HasFlag, is false when further bits are set.
        Assert.False((DeadType.Dead | DeadType.ReserveDyingAction).Is(DeadType.Dead));
    }

    /// <summary>
    /// The lead must exceed the threshold, not just reach it. With 0.1, a lead of 50 on 1000 is
    /// Close and one of 200 is Winning. With 0, a single point is enough, yet 0 against 0 stays
    /// Close.
    /// </summary>
    [Theory]
    [InlineData(0.1, 1000, 800, GuildBattleSituationState.Winning)]
    [InlineData(0.1, 1000, 950, GuildBattleSituationState.Close)]
    [InlineData(0.1, 800, 1000, GuildBattleSituationState.Losing)]
    [InlineData(0, 1001, 1000, GuildBattleSituationState.Winning)]
    [InlineData(0, 0, 0, GuildBattleSituationState.Close)]
    public void A_guild_leads_by_more_than_the_threshold(double threshold, long mine, long theirs, GuildBattleSituationState expected) =>
        Assert.Equal(expected, GuildBattleUtil.GetGuildBattleSituationState(mine, theirs, threshold));

    /// <summary>
    /// The two checks are not opposites: a hidden quest is in neither list, and one outside its
    /// hours that a ticket still opens is in both.
    /// </summary>
    [Theory]
    [InlineData(EventQuestAvailableType.Hidden, false, false)]
    [InlineData(EventQuestAvailableType.EventOutOfHoursEnterableByTicket, true, true)]
    [InlineData(EventQuestAvailableType.EventOutOfListingEnterableByTicket, false, true)]
    [InlineData(EventQuestAvailableType.EventOverCountLimit, true, false)]
    public void Event_quests_are_listed_by_how_they_can_be_entered(EventQuestAvailableType type, bool isEvent, bool isTicket)
    {
        var group = new EventQuestGroupMasterResponse { AvailableType = type };
        Assert.Equal((isEvent, isTicket), (EventOrTicketQuestChecker.IsEventQuest(group), EventOrTicketQuestChecker.IsTicketQuest(group)));
    }

    [Fact]
    public void Jobs_and_accessories_go_with_their_owners()
    {
        var job = new JobMasterResponse { JobId = 12 };
        // Part ids are built from the job id: 12 followed by 2 for Female gives 122, and 12
        // followed by 01 gives the weapon 1201.
        Assert.Equal((122, 1201), (job.GetAvatarPartId(CharacterSex.Female), job.GetAvatarWeaponPartId()));
        Assert.Throws<ArgumentOutOfRangeException>("sex", () => job.GetAvatarPartId(CharacterSex.Unknown));
        // The category decides what the number 3 is compared with. Under a role restriction it
        // matches Hunter and job 99 is ignored, so the Healer is refused although his job is 3.
        // Under a job restriction only the last argument counts.
        Assert.True(AccessoryLogics.CanEquip(AccessoryEquipConditionCategory.RoleRestriction, 3, RoleType.Hunter, 99));
        Assert.False(AccessoryLogics.CanEquip(AccessoryEquipConditionCategory.RoleRestriction, 3, RoleType.Healer, 3));
        Assert.True(AccessoryLogics.CanEquip(AccessoryEquipConditionCategory.JobRestriction, 3, RoleType.Hunter, 3));
    }

    [Fact]
    public void Action_states_name_their_animations()
    {
        Assert.Equal(("", "__other__", "emotion_sleep"), (AvatarActionState.None.StateName(), AvatarActionState.Other.StateName(), AvatarActionState.Sleep.StateName()));
        // A new emotion changes this count. That Sleep's emotion id below is also 17 is a separate
        // expectation.
        Assert.Equal(17, SpineActionState.AvatarActionStates.Count(state => state.IsEmotion()));
        Assert.Equal((17, "win_loop", true), (AvatarActionState.Sleep.EmotionId(), AvatarActionState.Win.OptionStateName(), AvatarActionState.Wait.IsDefault()));
        Assert.Throws<ArgumentOutOfRangeException>(() => ((AvatarActionState)5).StateName());
        // Other is left out of the list of enemy states, although it is a member of the
        // enumeration.
        Assert.DoesNotContain(EnemyActionState.Other, SpineActionState.EnemyActionStates);
    }

    [Fact]
    public void Values_without_a_counterpart_are_refused()
    {
        // These conversions throw rather than fall back to a default, so a new enumeration member
        // needs its own case in them.
        Assert.Throws<ArgumentOutOfRangeException>(() => ((ShopPaymentType)6).ToObjectCategory());
        Assert.Throws<NotSupportedException>(() => NotificationSubCategory.PresentReceived.ToCategory());
        Assert.Throws<ArgumentOutOfRangeException>(() => ((BattleLeaveReason)9).HasReward());
        Assert.Equal("無効なステータスです", Assert.Throws<InvalidOperationException>(() => QuestTutorialConstants.GetQuestGroup(MainTutorialStatus.CharacterGrow)).Message);
    }

    [Fact]
    public void States_of_battles_and_draws_answer_their_questions()
    {
        // Some answers go against the names: waiting for the finish is not yet the end, a state of
        // -1 counts as started, and NoMatching counts as matched because the matching itself is
        // over.
        Assert.False(QuestBattleFieldState.FinishWait.IsEnd());
        Assert.True(((QuestBattleFieldState)(-1)).IsBattleStarted());
        Assert.True(GuildBattleMatchingStatus.NoMatching.IsMatched());
        Assert.False(GuildBattleMatchingStatus.InPreparation.IsMatched());
        Assert.False(SkillTimelineDisplayType.PowerSavingOnly.IsDisplay(false));
        // Within one event group the step type picks the part: SuddenChange plays End, and
        // SecondChange plays Change.
        Assert.Equal("End", GachaEffectGateStepEventGroup.StartChangeEnd.ToMovieEventName(GachaEffectGateStepType.SuddenChange));
        Assert.Equal("Change", GachaEffectGateStepEventGroup.StartChangeEnd.ToMovieEventName(GachaEffectGateStepType.SecondChange));
        Assert.False(GachaEffectLoopEffectTimeExtensions.ConvertGachaEffectLoopEffectTime(0).IsLoopEffect());
        Assert.True(GachaEffectLoopEffectTimeExtensions.ConvertGachaEffectLoopEffectTime(6).IsLoopEffect());
    }
}
