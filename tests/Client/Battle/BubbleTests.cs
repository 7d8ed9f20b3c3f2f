/*
 * Covers the words shown in battle: which message a speech bubble shows and for how long, how long
 * text is cut, and how shouts and tips are put together. The bubble's rules sit in
 * AvatarMessageSchedule, which takes messages through Receive, moves on with Step and reports
 * through two callbacks. Time is passed in as a number, so no clock is involved.
 */
using Solvane.Quorin.Areas.Battle.Presenters.Message;
using Solvane.Quorin.Areas.Battle.Scripts;
using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Features.Terms;
using Solvane.Share.Enums;
using Solvane.Share.Logics;

namespace Client.Tests.Battle;

public sealed class BubbleTests
{
    private static readonly Dictionary<string, AutoSerifType> automaticLines = new()
    {
        ["hurt"] = AutoSerifType.HPRateSelf,
        ["kill"] = AutoSerifType.KillOpponent,
        ["win"] = AutoSerifType.WinBattle,
    };

    public BubbleTests() => TermCache.Instance.Load();

    /// <summary>Times are in tenths of a second; words that are no automatic line are written by the player.</summary>
    [Theory]
    [InlineData("0 hello", "0 hello, 30 closed")]
    [InlineData("0 hello, 5 again", "0 hello, 5 again, 35 closed")]
    [InlineData("0 hello, 0 again", "0 hello, 30 closed")]
    [InlineData("0 hello, 19 kill", "0 hello, 30 closed")]
    [InlineData("0 hello, 20 kill", "0 hello, 20 kill, 50 closed")]
    [InlineData("0 hello, 10 win", "0 hello, 30 closed")]
    [InlineData("0 hurt, 1 hello", "0 hurt, 1 hello, 31 closed")]
    [InlineData("0 hurt, 0 kill", "0 hurt, 6 kill, 30 closed")]
    [InlineData("0 hurt, 0 kill, 0 kill", "0 hurt, 6 kill, 30 closed")]
    [InlineData("0 hurt, 1 win", "0 hurt, 1 win, 31 closed")]
    public void A_bubble_shows_what_matters_most(string arrivals, string expected)
    {
        var (seen, tick) = (new List<string>(), 0);
        // Both callbacks capture the variable tick, not its value, so each entry carries the tick
        // at which it was made.
        var schedule = new AvatarMessageSchedule(message => seen.Add($"{tick} {message.Message}"), () => seen.Add($"{tick} closed"));
        // A lookup keeps several arrivals in one tick in their order and gives an empty sequence
        // for ticks without any.
        var lines = arrivals.Split(", ").Select(static line => line.Split(' ')).ToLookup(static line => int.Parse(line[0]), static line => line[1]);

        for (; tick < 80; tick++)
        {
            foreach (var text in lines[tick])
            {
                var isAutomatic = automaticLines.TryGetValue(text, out var type);
                // Only automatic lines carry a type. A player's words replace what is shown and
                // start a new 30 ticks: "again" at 5 closes at 35.
                schedule.Receive(new(isAutomatic ? BattleAvatarMessageType.AutoSerif : BattleAvatarMessageType.NormalChat, new() { Text = text }, isAutomatic ? type : null), tick / 10.0);
            }

            // Stepping comes after the tick's arrivals. With "hurt" and "kill" both at 0, "kill"
            // waits until tick 6, and the bubble still closes at 30, not 36.
            schedule.Step(tick / 10.0);
        }

        // An automatic "kill" is dropped 19 ticks after a player's words but shown after 20.
        Assert.Equal(expected, string.Join(", ", seen));
    }

    /// <summary>
    /// The limit is 16 UTF-16 units. The last character of the third text takes two, units 16 and
    /// 17, so a cut at 16 would split it; the whole character goes and 15 remain before the
    /// ellipsis.
    /// </summary>
    [Theory]
    [InlineData("一二三四五六七八九十一二三四五六", "一二三四五六七八九十一二三四五六")]
    [InlineData("一二三四五六七八九十一二三四五六七", "一二三四五六七八九十一二三四五六…")]
    [InlineData("一二三四五六七八九十一二三四五𠮷", "一二三四五六七八九十一二三四五…")]
    public void Long_words_are_cut_between_two_characters(string text, string shown) => Assert.Equal(shown, SpeechBubble.Clip(text));

    [Fact]
    public void Only_a_shout_from_another_field_names_that()
    {
        string Text(bool isOtherField) => ShoutPresenter.GetShoutText(new GuildBattleShoutMessage("廟公", ChatRoomIdType.GuildBattleFieldB, isOtherField, new() { Text = "衝" }));
        var deed = new GuildBattleFeedMessage("廟公", ChatRoomIdType.GuildBattleFieldB, true, new() { Text = "衝" }, GoisuGrade.Good, 1, false);

        Assert.Equal("廟公：衝", Text(false));
        Assert.Matches("^.+廟公：衝$", Text(true));
        // The feed message also comes from another field, yet gets no prefix, so the field alone
        // does not decide.
        Assert.Equal("廟公：衝", ShoutPresenter.GetShoutText(deed));
    }

    /// <summary>
    /// In the verbatim text the backslash and the n are two characters, which become a real line
    /// break; \g is no such escape and stays.
    /// </summary>
    [Theory]
    [InlineData(@"先\n後", "先\n後")]
    [InlineData(@"C:\games", @"C:\games")]
    public void A_tip_with_a_stray_backslash_is_shown_as_it_is(string message, string shown) => Assert.Equal(shown, new BattleTips(new() { Message = message }).Message);
}
