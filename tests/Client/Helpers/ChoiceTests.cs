/*
 * Checks small helpers that turn enum members and numbers into what the player reads or picks:
 * texts, units, colours, selection lists, the next choice of a switch button and filter matches.
 * Most are pure calls compared with fixed results, with Turn pressing a switch button four times
 * over. The last tests cover the message brokers, where the moment at which handlers are looked up
 * and the sender's wait for them matter.
 */
using Solvane.Quorin.Core.Enums;
using Solvane.Quorin.Core.Extensions;
using Solvane.Quorin.Features.Reactive;
using Solvane.Quorin.Features.Terms;
using Solvane.Quorin.Features.UI;
using Solvane.Share.Enums;

namespace Client.Tests.Helpers;

public sealed class ChoiceTests
{
    /// <summary>
    /// The term texts come from this shared cache, so it has to be loaded before a test asks for
    /// one.
    /// </summary>
    public ChoiceTests() => TermCache.Instance.Load();

    [Fact]
    public void Members_with_a_term_have_its_text()
    {
        Assert.Equal(Term.Shared.JobSkill.GetTerm(), CommandSkillType.JobOugi.ToTermText());
        Assert.Equal("CQ", AccessoryQuality.CQ.ToTermText());
        // A member without a term is an error that names its type and member, not a blank text.
        var error = Assert.Throws<ArgumentException>(() => ObjectCategory.None.ToTermText());
        Assert.Equal("対象のEnum「Solvane.Share.Enums.ObjectCategory:None」にTermAttributeが指定されていません", error.Message);
    }

    [Fact]
    public void Possessions_are_counted_by_their_own_words()
    {
        Assert.Equal("位", ObjectCategory.Character.GetUnit());
        Assert.Equal(ObjectCategory.StaminaBoostCount.GetUnit(), ObjectCategory.SkillReserveCount.GetUnit());
        Assert.Equal("", ObjectCategory.Emotion.GetUnit());
    }

    [Fact]
    public void Searches_offer_any_in_place_of_none()
    {
        Assert.Equal(Enum.GetNames<Atmosphere>(), SelectListExtentions.AtmosphereSelectList.Select(static choice => choice.Key));
        // Except works one way: it shows that the search list lacks just the first entry of the
        // full list, and says nothing of entries that only the search list has.
        Assert.Equal([SelectListExtentions.AtmosphereSelectList[0]], SelectListExtentions.AtmosphereSelectList.Except(SelectListExtentions.AtmosphereSearchSelectList));
        Assert.Equal(["True", "False"], SelectListExtentions.OnOffBooleanList.Select(static choice => choice.Key));
    }

    /// <summary>
    /// Smaller units are cut off, not rounded: 1 day 5 hours gives 1 day, and 42:59 gives 42
    /// minutes. A time that has passed counts as 0 minutes.
    /// </summary>
    [Fact]
    public void Times_are_told_in_their_largest_unit()
    {
        Assert.Equal("剩1天", new TimeSpan(1, 5, 0, 0).ToMissionRemainingTime());
        Assert.Equal("剩3小時", new TimeSpan(3, 0, 0).ToMissionRemainingTime());
        Assert.Equal("剩42分鐘", new TimeSpan(0, 42, 59).ToMissionRemainingTime());
        Assert.Equal("剩0分鐘", new TimeSpan(-2, 0, 0).ToMissionRemainingTime());
    }

    /// <summary>
    /// The first flag decides whether ByDate is offered and the second whether ByStrength is. A
    /// start that isn't offered still works: with both flags off, ByDate leads to ByPrice, and the
    /// turn then goes on between ByPrice and ByRarity. RoleType.None stays as it is and isn't part
    /// of the round of roles.
    /// </summary>
    [Fact]
    public void Buttons_switch_through_what_is_offered()
    {
        Assert.Equal("ByStrength ByPrice ByRarity ByDate", Turn(BazaarAccessorySortType.ByDate, type => type.Next(true, true)));
        Assert.Equal("ByPrice ByRarity ByDate ByPrice", Turn(BazaarAccessorySortType.ByDate, type => type.Next(true, false)));
        Assert.Equal("ByPrice ByRarity ByPrice ByRarity", Turn(BazaarAccessorySortType.ByDate, type => type.Next(false, false)));
        Assert.Equal("ByTotalPrice ByUnitPrice ByTotalPrice ByUnitPrice", Turn(BazaarMaterialAndTicketSortType.ByDate, type => type.Next(false)));
        Assert.Equal("N HQ SHQ All", Turn(BazaarAccessoryFilterType.All, type => type.Next()));
        Assert.Equal("Fighter Sorcerer Hunter Healer", Turn(RoleType.Healer, type => type.Next()));
        Assert.Equal(RoleType.None, RoleType.None.Next());
        Assert.Equal("サポート対象外のBazaarAccessorySortType:5", Assert.Throws<NotSupportedException>(static () => ((BazaarAccessoryFilterType)5).Next()).Message);
    }

    [Fact]
    public void Filters_know_their_categories()
    {
        // HasFlag is called through its class because category.HasFlag(...) would bind to
        // Enum.HasFlag, which throws when the flag is of another enum type.
        Assert.True(AccessoryCategoryExtention.HasFlag(AccessoryCategory.Other, AccessoryCategoryFilterType.All));
        Assert.True(AccessoryCategoryExtention.HasFlag(AccessoryCategory.Neck, AccessoryCategoryFilterType.Neck));
        Assert.False(AccessoryCategoryExtention.HasFlag(AccessoryCategory.None, AccessoryCategoryFilterType.Head));
        Assert.True(AccessoryMaterialCategoryExtension.HasFlag(AccessoryMaterialCategory.Other, AccessoryMaterialCategoryHideType.Other));
        Assert.True(AccessoryMaterialCategoryExtension.HasFlag(AccessoryMaterialCategory.Magic, AccessoryMaterialCategoryHideType.Magic));
        Assert.True(NewsCategory.Event.IsVisible(NewsTabCategory.Event) && !NewsCategory.Event.DoesCountUnreadNum(NewsTabCategory.All));
        int[] ailments = [40030, 40060, 40070, 40010];
        // The comparer has a ranking of its own: by plain number, descending order would be 40070,
        // 40060, 40030, 40010.
        Assert.Equal([40070, 40010, 40030, 40060], ailments.OrderDescending(new DeckDiseaseStatusEffectCategoryIdComparer()));
    }

    [Fact]
    public void Every_choice_has_its_colour()
    {
        Assert.Equal(SolvaneColor.CharacterStatusColor.Dex, CharacterSortType.Dexterity.ToFontColor());
        Assert.Equal(SolvaneColor.UIFontColor.Normal, CharacterSortType.Level.ToFontColor());
        Assert.Equal(SolvaneColor.RoleColor.Healer, RoleType.Healer.ToFontColor());
        Assert.Equal(SolvaneColor.UIFontColor.Normal, RoleType.None.ToFontColor());
        Assert.Equal(5, Enum.GetValues<GachaDrawDetailRankGroup>().Select(static group => group.ToColor()).Distinct().Count());
        // The default, 0, is no member of this enum; if it were, the line above would have thrown.
        Assert.Throws<ArgumentOutOfRangeException>(static () => default(GachaDrawDetailRankGroup).ToColor());
    }

    /// <summary>
    /// Only a value above the limit is cut and gets a plus: 120 becomes 99+, while 99 stays plain.
    /// The flag adds the multiplication sign.
    /// </summary>
    [Theory]
    [InlineData(120, 99, true, "×99+")]
    [InlineData(99, 99, true, "×99")]
    [InlineData(5, 99, false, "5")]
    public void Counters_stop_at_their_limit(int value, int max, bool withSymbol, string expected) =>
        Assert.Equal(expected, value.ToCounterStopText(max, withSymbol));

    /// <summary>
    /// Handlers are found by the exact message type. A string is also an object, yet the object
    /// handler, which would throw, isn't called. The sender's sequence ends only when the handler's
    /// own does.
    /// </summary>
    [Fact]
    public void Messages_reach_those_who_asked_for_their_type_and_wait_for_them()
    {
        using var broker = new AwaitableMessageBroker();
        var (done, heard) = (new Subject<Unit>(), new List<string>());
        broker.Register<string>(text =>
        {
            heard.Add(text);
            return done;
        });
        broker.Register<object>(_ => throw new InvalidOperationException());
        var sent = broker.Publish("hello").Record();
        Assert.Equal(["hello"], heard);
        Assert.Equal("", sent.ToString());
        done.OnCompleted();
        Assert.Equal("() end", sent.ToString());
    }

    /// <summary>
    /// Publish only prepares the sending; handlers are looked up when Record subscribes. So the one
    /// disposed in between hears nothing, and the one registered after Publish is called.
    /// </summary>
    [Fact]
    public void Whoever_listens_by_the_time_that_the_sender_waits_is_asked()
    {
        using var broker = new AwaitableMessageBroker<string, int>();
        var heard = new List<string>();
        IDisposable Listen(string name) => broker.Register("tea", value => Observable.ReturnUnit().Do(_ => heard.Add($"{name}{value}")));

        var early = Listen("early");
        var sent = broker.Publish("tea", 1);
        early.Dispose();
        Listen("late");
        Assert.Empty(heard);
        Assert.Equal("() end", sent.Record().ToString());
        Assert.Equal(["late1"], heard);
    }

    /// <summary>
    /// Feeds each result into the next call and lists the four results; the start itself isn't
    /// listed.
    /// </summary>
    private static string Turn<T>(T start, Func<T, T> next)
    {
        var turned = new List<T>();
        for (var i = 0; i < 4; i++)
        {
            turned.Add(start = next(start));
        }

        return string.Join(' ', turned);
    }
}
