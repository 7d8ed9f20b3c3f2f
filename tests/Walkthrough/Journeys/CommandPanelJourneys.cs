using Solvane.Quorin.Areas.Battle.Presenters;
using Solvane.Quorin.Areas.Battle.Presenters.Message;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Quest;
using Solvane.Quorin.Areas.Battle.Scripts.Skill;
using Solvane.Quorin.Areas.Chat.Presenters;
using Solvane.Quorin.Features.UI;
using Solvane.Server;
using Solvane.Server.Battles;
using Solvane.Share.Logics;
using Solvane.Share.Responses.Chat;

namespace Walkthrough;

/// <summary>What a player does with the hands during a battle.</summary>
internal sealed class CommandPanelJourneys : Journeys
{
    private const int PlainQuest = 10101;
    private const int Taunt = 3010010;
    private const int Stone = 4010010;

    private static CurrentPlayer Me => Battle.CurrentPlayer;

    [Journey]
    public void Skills_are_queued_and_taken_back()
    {
        Fight();
        Look("ready");
        var (first, second, third) = (Skill(1), Skill(2), Skill(3));

        TapTwice("skill1");
        TapTwice("skill2");
        Until(() => first.BattleMember.WaitingSkill.Value == first);
        Assert.Equal(1, second.ReserveNo.Value);
        Assert.Contains(All<CommandSkillButtonPresenter>().Single(button => button.CommandSkill == first).GetComponentsInChildren<UIImageNumber>(), static seconds => seconds.Number > 0);
        Look("queued");

        Tap("skill2");
        Tap("skill3");
        Assert.Null(second.ReserveNo.Value);

        Until(() => first.BattleMember.WaitingSkill.Value == third);
        Film("acting", 4, 0.3f);
        Assert.True(first.IsCharging.Value);
        Assert.False(second.IsCharging.Value);
        Tap("skill1");
        Read("冷卻中");
        Look("charging");

        Input.Press(MiddleOf(All<CommandSkillButtonPresenter>().Single(button => button.CommandSkill == second)));
        Until(() => Me.IsCommandSkillDetailVisible.Value);
        Watch("detail", 0.5f);
        Assert.Equal(second.CommandSkillId, Me.DetailedCommandSkill.Value!.CommandSkillId);
        Input.Release(Input.PointerPosition);
        Until(() => !Me.IsCommandSkillDetailVisible.Value);
        Assert.Equal(WaitingMode.None, second.WaitingMode.Value);

        // A click of the right mouse button leaves time to read.
        Input.HoldButton((int)PointerButton.Right, true);
        Input.HoldButton((int)PointerButton.Right, false);
        Until(() => Me.IsCommandSkillDetailVisible.Value);
        Wait(2);
        Assert.True(Me.IsCommandSkillDetailVisible.Value);
        Until(() => !Me.IsCommandSkillDetailVisible.Value);
    }

    [Journey]
    public void Members_are_aimed_at_and_looked_over()
    {
        Fight();
        var (me, cursors) = (Me.Player.Value, The<CursorSetPresenter>());
        var enemy = Battle.AllMembers().OfType<Enemy>().First();
        var friend = Battle.Players.Members.Last(other => other != me);

        Tap(PointOf(enemy));
        Until(() => me.EnemyTarget.Value == enemy);
        Tap(PointOf(friend));
        Until(() => me.FriendTarget.Value == friend);
        Look("aimed");
        Assert.InRange(Vector2.Distance(MiddleOf(cursors.AttackCursor.CursorImage), PointOf(enemy)), 0, 20);
        Assert.InRange(Vector2.Distance(MiddleOf(cursors.SupportCursor.CursorImage), PointOf(friend)), 0, 20);

        LookWhileHolding(PointOf(enemy), "弱點", "enemy");

        // A click of the right mouse button leaves time to read, and to look at the next one. A double-click leaves no more.
        Input.Point(PointOf(enemy));
        ClickRight();
        Wait(0.2f);
        ClickRight();
        Read("弱點");
        Until(() => !enemy.ResistInfo.Visible.Value);
        ClickRight();
        Read("弱點");
        LookWhileHolding(PointOf(friend), friend.CommandSkills.First().NameFormatted, "friend");
        LookWhileHolding(PointOf(me), me.JobName, "self");
        Assert.Equal<(BattleMember?, BattleMember?)>((enemy, friend), (me.EnemyTarget.Value, me.FriendTarget.Value));

        static void ClickRight()
        {
            Input.HoldButton((int)PointerButton.Right, true);
            Input.HoldButton((int)PointerButton.Right, false);
        }
    }

    [Journey]
    public void The_mode_is_lit_and_auto_takes_over()
    {
        Fight();
        var mode = Me.ModeSkill.Value!;

        TapTwice("mode");
        Until(() => mode.ReserveNo.Value == 1);
        Look("saving");
        Tap("mode");
        Until(() => mode.ReserveNo.Value is null);

        FillTp();
        Until(() => mode.IsExecutable.Value);
        Watch("enough", 0.5f);
        Tap("mode");
        Until(() => mode.BattleMember.IsInMode.Value);
        TapTwice("auto");
        Read("自動中");
        Until(() => Me.CommandSkills.Any(static skill => skill.WaitingMode.Value.IsWaiting()));
        Look("mode");
        Assert.InRange(The<MatchlessGauge>().GetComponent<Image>()!.FillAmount, 0.5f, 0.99f);

        Tap("auto");
        Until(() => !Me.IsAuto.Value && !Shows("自動中"));
    }

    [Journey]
    public void What_is_queued_comes_although_the_connection_was_cut()
    {
        Fight();
        var mode = Me.ModeSkill.Value!;
        Tap("mode");
        Until(() => mode.ReserveNo.Value == 1);
        Cut(Battle.ServiceInvoker.Channel!);

        // The server has noticed.
        Meddle(static field => field.SeatOf(Uid)!.Presence = Presence.Away);
        Until(static () => Battle.IsInteractive.Value);
        FillTp();
        Until(() => mode.BattleMember.IsInMode.Value);
    }

    [Journey]
    public void A_taunt_holds_the_aim_and_many_ailments_take_turns()
    {
        Fight();
        var (me, cursors) = (Me.Player.Value, The<CursorSetPresenter>());
        var view = The<PlayerPartyPresenter>().Players.Single(other => other.Member == me);

        Suffer(Taunt, 2001010, 2007010, 4007010, 4011010);
        Until(() => Me.FixTargetMemberId is not null && cursors.FixedAttackCursor.CursorImage.IsActiveAndEnabled);
        var taunter = me.EnemyTarget.Value;
        Tap(PointOf(Battle.AllMembers().OfType<Enemy>().First(other => other != taunter)));
        Read("被挑釁了");
        Watch("taunted");
        Until(() => !Shows("被挑釁了"));
        Assert.Equal(taunter, me.EnemyTarget.Value);

        var row = view.FieldUIPresenter!.GetComponentsInChildren<StatusEffectsPresenter>().Single(static effects => effects.Name == "bad");
        var shown = row.GetComponentsInChildren<StatusEffectIconPresenter>();
        Assert.Equal(4, shown.Length);
        Until(() => row.GetComponentsInChildren<StatusEffectIconPresenter>().Except(shown).Any(), 3);
        Look("ailments");
    }

    [Journey]
    public void A_stone_is_tapped_away()
    {
        Fight();
        Suffer(Stone);
        Until(static () => Me.CommandSkills.Any(static skill => skill.IsStoneLock.Value));
        var stone = Me.CommandSkills.First(static skill => skill.IsStoneLock.Value);
        Read("連點");
        Look("stone");

        for (var level = 1; stone.IsStoneLock.Value; level++)
        {
            Assert.InRange(level, 1, 4);
            Tap($"skill{stone.Position}");
            Until(() => !stone.IsStoneLock.Value || (int?)stone.StoneLockStatus.Value?.ReleaseLevelType == level);
            Watch($"tap{level}", 0.3f);
        }

        Assert.Null(stone.ReserveNo.Value);
    }

    [Journey]
    public void The_party_is_told_something_in_words_a_stamp_and_a_shout()
    {
        Fight();
        var bubbles = The<BattleFieldPresenterBase>().GetAvatarBattleMessageUICanvas();

        Tap("talk");
        Look("stamps");
        Tap("showLog");
        Read("還沒有人說話");
        Tap("showStamps");
        Tap(The<StampPresenter>().StampList.GetComponentInChildren<Button>()!);
        Until(() => !Battle.Chat!.IsVisible.Value && Array.Exists(bubbles.GetComponentsInChildren<Image>(), static picture => picture.Name == "stamp"));
        Watch("stamp", 0.3f);

        Tap("talk");
        Tap("showLog");
        Type("words", "先打頭目");
        Tap("say");
        Until(() => Array.Exists(bubbles.GetComponentsInChildren<Text>(), static line => line.text == "先打頭目"));
        Until(static () => The<InputField>().Text.Length == 0);
        Look("log");
        Tap("expand");
        Look("long-log");
        Tap("expand");

        Type("words", "大家加油");
        Tap("shout");
        Until(static () => All<ShoutPresenter>().Any(static shout => shout.Text.text.EndsWith("：大家加油", StringComparison.Ordinal)));
        Tap("closeChat");
        Watch("shout", 1.5f);
        Assert.False(Offers("say"));
    }

    [Journey]
    public void A_refused_stamp_or_shout_says_why()
    {
        Fight();
        Tap("talk");
        Refuse("SubmitStampAsync", static () => Tap(The<StampPresenter>().StampList.GetComponentInChildren<Button>()!));
        Until(() => !Shows(Mishaps.Excuse));
        Tap("talk");
        Until(static () => Battle.Chat!.IsVisible.Value);

        Tap("showLog");
        Type("words", "大家加油");
        Refuse("SubmitEmphaticTextAsync", static () => Tap("shout"));
        Until(() => !Shows(Mishaps.Excuse));
        Assert.Equal("大家加油", The<InputField>().Text);
    }

    [Journey]
    public void A_room_that_is_refused_once_opens_at_the_next_try()
    {
        ExpectError("StatusCode=\"555\"");
        JoinGuild(2);
        Fight();
        Tap("talk");
        Mishaps.Next["GetLatestMessagesAsync"] = Mishap.Refused;
        Tap("guildRoom");
        Until(static () => Mishaps.Next.IsEmpty);
        Tap("battleRoom");
        Tap("guildRoom");
        Until(static () => Battle.Chat!.ChatRoom.Room.Value?.RoomId.RoomType == ChatRoomType.Guild && Battle.Chat.Messages.Value == Battle.Chat.ChatRoom.Messages);
    }

    [Journey]
    public void Nothing_that_is_said_leads_out_of_a_battle()
    {
        JoinGuild(2);
        Fight();
        Tap("talk");
        Tap("guildRoom");
        Until(static () => Battle.Chat!.ChatRoom.Room.Value?.RoomId.RoomType == ChatRoomType.Guild);
        Tap("showLog");
        var room = Battle.Chat!.ChatRoom.Room.Value!.RoomId;
        Await(Server.TakeTurnAsync(OnServer(player => Server.Get<Guilds>().Of(player.Uid)!.MasterUid), master =>
        {
            Server.Get<Talk>().Post(room, master, new NewsMessage("燈會", 6));
            Server.Get<Talk>().Post(room, master, new FriendBattleInvitationMessageBodyResponse { HostUid = 5, InvitationCode = "ABCD", PowerLimitationText = "戰鬥力不限" });
        }));
        Read("燈會");
        Look("calls");
        Assert.False(Offers("openNews") || Offers("accept"));
    }

    [Journey]
    public void Whoever_reads_back_in_a_battles_chat_hears_of_news_and_sees_their_own_words()
    {
        JoinGuild(2);
        var master = OnServer(player => Server.Get<Guilds>().Of(player.Uid)!.MasterUid);
        var guild = ChatRoomId.Guild(2);
        CountCats(guild);
        Fight();
        var party = Battle.Chat!.BattleChatRoom.RoomId.Value;
        OnServer(_ => Server.Get<TalkRooms>().AddMembers(party, master));
        CountCats(party);

        Tap("talk");
        Tap("showLog");
        HearNews(party, "我在旁邊看。");
        Tap("guildRoom");
        HearNews(guild, "你們在打誰？");

        ReadBack();
        Type("words", "石獅，快來幫忙");
        Tap("words");
        Input.Strike(Key.Enter);
        Until(static () => The<InputField>().Text.Length == 0);
        Read("石獅，快來幫忙");

        Tap("closeChat");
        Speak(master, guild, "馬上到！");
        Tap("talk");
        Read("馬上到！");
        Wait(1);
        Assert.False(Offers("news"));

        void HearNews(ChatRoomId room, string text)
        {
            Read("第40隻貓");
            ReadBack();
            Speak(master, room, text);
            Read(text);
            Look("news");
            Tap("news");
            Until(static () => !Offers("news"));
            Read(text);
        }

        void CountCats(ChatRoomId room)
        {
            for (var cat = 1; cat <= 40; cat++)
            {
                Speak(master, room, $"屋頂上走過第{cat}隻貓");
            }
        }

        static void ReadBack()
        {
            Input.Point(MiddleOf(The<ChatMessageLogPresenter>()));
            Input.Strike(Key.Home);
            Wait(1);
        }
    }

    private static CommandSkill Skill(int position) => Me.CommandSkills.Single(skill => skill.Position == position);

    /// <summary>The enemies last for as long as the journey needs them.</summary>
    private void Fight(int quest = PlainQuest, QuestDifficulty difficulty = QuestDifficulty.None)
    {
        StartQuest(quest, difficulty);
        ReachWave(1);
        Meddle(static field =>
        {
            foreach (var enemy in field.Simulation.Enemies)
            {
                enemy.Hp = enemy.Status.MaxHp = 200_000;
                enemy.MarkChanged();
            }
        });
        Wait(2);
    }

    private void FillTp() => Meddle(static field =>
    {
        foreach (var player in field.Simulation.Players)
        {
            player.Tp = player.Status.MaxTp;
            player.MarkChanged();
        }
    });

    /// <summary>Lets the first enemy put status effects on the player.</summary>
    private void Suffer(params int[] statusEffectIds)
    {
        var id = Me.CurrentMemberId;
        Meddle(field =>
        {
            var me = field.Simulation.Players.Single(player => player.Id == id);
            Array.ForEach(statusEffectIds, effect => me.Effects.Attach(effect, field.Simulation.Enemies.First()));
        });
    }

    /// <summary>The words are there only for as long as the finger is.</summary>
    private void LookWhileHolding(Vector2 point, string words, string state)
    {
        Input.Press(point);
        Wait(0.8f);
        Read(words);
        Look(state);
        Input.Release(point);
        Until(() => !Shows("中毒"));
    }
}
