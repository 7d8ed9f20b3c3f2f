/*
 * Checks the promises of a turn: it is saved whole or not at all, runs alone, sees one moment and
 * writes only what changed. Work goes through Turn, which hands it to the World, and a
 * TimeoutException thrown at the end of the work stands for a turn that fails. Scribble is a small
 * document for the Store and ScribblePad a section of a player, so most checks need no game rules.
 * RestartAsync shows what was really saved.
 */
using System.Reactive.Linq;
using Solvane.Server;
using Solvane.Service.Api;
using Solvane.Share.Enums;

namespace Server.Tests;

public sealed class TurnTests : ServerTest
{
    private Store Store => Get<Store>();

    [Fact]
    public async Task A_turn_that_fails_leaves_nothing_changed_added_removed_or_counted()
    {
        await Turn(() => Array.ForEach([1, 2], id => Store.Add(new Scribble { Id = id, Text = "old" })));

        await Assert.ThrowsAsync<TimeoutException>(() => Turn(() =>
        {
            Store.Get<Scribble>(1).Text = "new";
            Store.Remove(Store.Get<Scribble>(2));
            // NextId moves a counter, and the ten added keeps the new id clear of 1 and 2.
            Store.Add(new Scribble { Id = Store.NextId<Scribble>() + 10 });
            throw new TimeoutException();
        }));

        // The counter gives 1 although Scribbles 1 and 2 exist, so the failed turn's count was
        // undone and ids set by hand don't move it.
        await Turn(() => Assert.Equal(1, Store.NextId<Scribble>()));
        await AssertScribbles((1, "old"), (2, "old"));
    }

    [Fact]
    public async Task What_a_turn_did_is_there_after_a_restart()
    {
        // They are added in the order 3, 2, 1 but come back by id, which the check at the end
        // relies on.
        await Turn(() => Array.ForEach([3, 2, 1], id => Store.Add(new Scribble { Id = id, Text = "old" })));
        await Turn(() =>
        {
            // All gives documents for reading. Take makes this one changeable, so that its new
            // text is saved.
            Store.Take(Store.All<Scribble>()[0]).Text = "新的";
            Store.Remove(Store.Get<Scribble>(2));
        });

        await RestartAsync();

        await AssertScribbles((1, "新的"), (3, "old"));
    }

    [Fact]
    public async Task A_document_is_found_by_what_it_says_now_whatever_becomes_of_the_turn()
    {
        await Turn(() => Array.ForEach([1, 2, 3], id => Store.Add(new Scribble { Id = id, Text = id < 3 ? "old" : "other" })));
        await AssertFound("old", 1, 2);

        await Assert.ThrowsAsync<TimeoutException>(() => Turn(() =>
        {
            Store.Get<Scribble>(1).Text = "new";
            Store.Remove(Store.Get<Scribble>(2));
            Store.Add(new Scribble { Id = 4, Text = "new" });
            // The index follows the running turn: "old" has lost 1 by change and 2 by removal, and
            // "new" finds 1 and 4.
            Assert.Equal((0, 2), (Store.With<Scribble>("old").Count, Store.With<Scribble>("new").Count));
            throw new TimeoutException();
        }));
        // After the failure the index must be back as well, or 1 and 2 would be missing here.
        await AssertFound("old", 1, 2);
        await AssertFound("new");

        await Turn(() => Store.Get<Scribble>(1).Text = "new");
        await Turn(() => Store.Remove(Store.Get<Scribble>(2)));
        await AssertFound("old");
        await AssertFound("new", 1);

        Task AssertFound(string text, params long[] ids) => Turn(() => Assert.Equal(ids, Store.With<Scribble>(text).Select(static note => note.Id)));
    }

    [Fact]
    public async Task Turns_never_overlap()
    {
        await Turn(() => Store.Add(new Scribble { Id = 1 }));

        await Task.WhenAll(Enumerable.Range(0, 30).Select(_ => Task.Run(() => Turn(() =>
        {
            var seen = Store.Get<Scribble>(1).Text;
            // The pause between reading and writing gives an overlapping turn time to read the
            // same text. One x would then be lost and fewer than 30 remain.
            Thread.Sleep(1);
            Store.Get<Scribble>(1).Text = seen + "x";
        }))));

        await AssertScribbles((1, new string('x', 30)));
    }

    [Fact]
    public async Task A_turn_is_done_at_one_moment_though_the_day_changes_meanwhile() => await Turn(() =>
    {
        // The day is asked before and after the clock moves within one turn, and both answers must
        // agree.
        var today = Get<Calendar>().Today;
        Time.Now += 1.Days();
        Assert.Equal(today, Get<Calendar>().Today);
    });

    [Fact]
    public async Task Documents_are_only_changed_when_taken_in_a_turn()
    {
        await Turn(() => Store.Add(new Scribble { Id = 1, Text = "old" }));

        Assert.Throws<InvalidOperationException>(() => Store.Find<Scribble>(1));
        // The setter is a plain one, so the change isn't stopped there but noticed by the turn,
        // which then fails and undoes it.
        await Assert.ThrowsAsync<InvalidOperationException>(() => Turn(() => Store.All<Scribble>()[0].Text = "new"));

        await AssertScribbles((1, "old"));
    }

    [Fact]
    public async Task A_call_that_only_reads_writes_nothing()
    {
        var client = await JoinAsync(PreparedPlayer.Veteran);
        await RestartAsync();
        var before = await Writes();

        await client.Service<IUser>().GetUserDataAsync().Reply;
        await client.Service<IMenu>().GetCurrentStatusAsync().Reply;
        // Asking for a section that the player doesn't have yet must not count as a change.
        await TurnOf(client, player => player.Section<ScribblePad>());

        Assert.Equal(before, await Writes());

        // SQLite's total_changes() counts the rows changed since the connection was opened. It is
        // read in a turn, which must itself write nothing.
        Task<object?> Writes() => Get<World>().TakeTurnAsync(() => Get<Database>().Execute("select total_changes()"));
    }

    [Fact]
    public async Task A_section_outlives_turns_and_starts_that_never_ask_for_it()
    {
        var client = await JoinAsync();
        await TurnOf(client, player => player.Section<ScribblePad>().Days.Add((3, RoleType.Healer)));
        await RestartAsync();
        // This turn saves the player without asking for the pad, which has to be carried along
        // unread.
        await TurnOf(client, player => player.Name = "阿快");
        await RestartAsync();

        Assert.Equal([(3, RoleType.Healer)], await TurnOf(client, player => player.Section<ScribblePad>().Days));
    }

    [Fact]
    public async Task A_full_disk_refuses_the_call_and_keeps_the_state()
    {
        var client = await JoinAsync();
        await TurnOf(client, player => Get<GiftBoxes>().Send(player, "", Enumerable.Repeat(Reward.Gil(1), 400)));
        var gifts = await TurnOf(client, player => player.GiftBox.Gifts.Select(gift => gift.Id).Take(100).ToArray());
        var gil = await CountAsync(client, ObjectCategory.Gil);
        // SQLite won't set this limit below the present size, so from here on the file can't grow.
        await Turn(() => Get<Database>().Execute("pragma max_page_count = 1"));
        await Assert.ThrowsAsync<NotSavedException>(async () =>
        {
            // Free space within the file still takes some documents, so the loop goes on until one
            // no longer fits.
            for (var id = 1; id < 100_000; id++)
            {
                await Turn(() => Store.Add(new Scribble { Id = id, Text = new('x', 3000) }));
            }
        });

        Assert.Contains("磁碟", await RefusalOf(client.Service<IGift>().BulkOpenGiftAsync(gifts, 1).Reply));
        // The gil is unchanged although opening the gifts would have added 100, so the refused
        // call left nothing in memory.
        Assert.Equal(gil, (await client.Service<IUser>().GetUserDataAsync().Reply).FrindPoint.Gil);

        await Turn(() => Get<Database>().Execute("pragma max_page_count = 1000000"));
        // The same hundred gifts can still be opened once there is room.
        Assert.Equal(gifts.Length, (await client.Service<IGift>().BulkOpenGiftAsync(gifts, 1).Reply).OpenedObjects.Count);
        ExpectedFaults = 1;
    }

    private Task Turn(Action work) => Get<World>().TakeTurnAsync(work);

    private Task AssertScribbles(params (long, string)[] notes) => Turn(() => Assert.Equal(notes, Store.All<Scribble>().Select(note => (note.Id, note.Text))));

    private sealed class Scribble : IIndexed
    {
        public long Id { get; init; }

        public string Text { get; set; } = "";

        /// <summary>
        /// The text is the key for Store.With, so changing it moves the document in the index.
        /// </summary>
        public IEnumerable<object> Keys => [Text];
    }

    private sealed class ScribblePad
    {
        public List<(int Day, RoleType Role)> Days { get; } = [];

        /// <summary>
        /// This throws while Days is empty, as on a new pad, so whatever saves or compares a pad
        /// must not read it.
        /// </summary>
        public int Last => Days[^1].Day;
    }
}
