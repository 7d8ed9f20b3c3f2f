/*
 * Checks how TextLayout turns a string, a TextSettings and a box size into lines, glyph quads,
 * caret places and a font size. Most tests make a new layout, call Update and then read Lines,
 * Characters, Mesh or Size, which describe the text of the latest Update; Measure gives a size
 * without a layout. The last argument of Update is the point of the box that lies at the origin,
 * so (0, 1) counts down from the upper left corner and 0.5 centres the box. The tests that need
 * pixels pass mesh and texture on to a Canvas.
 */
using System.Numerics;

namespace Engine.Tests.Drawing;

public class TextLayoutTests
{
    private static readonly TextSettings Settings = new() { FontSize = 20 };

    [Theory]
    [InlineData(true, "禮物！")]
    [InlineData(false, "禮物\n的")]
    public void The_end_of_a_sentence_stands_on_a_line_of_its_own_only_where_a_player_has_put_it(bool isRichText, string alike)
    {
        var settings = Settings with { IsRichText = isRichText };
        // In rich text the break before the lone mark is dropped, so both texts measure as one
        // line of three signs. In plain text it stays, and the size is that of two lines, the
        // longer with two signs.
        Assert.Equal(TextLayout.Measure(alike, settings, new(100)), TextLayout.Measure("禮物\n！", settings, new(100)));
    }

    /// <summary>
    /// A "|" marks where one line ends and the next begins; null checks the widths alone. A width
    /// of 80 holds four signs, yet 今晚的祭，你來 breaks after three, because the comma may not begin a
    /// line and takes 祭 down with it. A width of 150 would hold seven signs, but 一千盞，一盞未濕。 breaks
    /// after the comma, at four.
    /// </summary>
    [Theory]
    [InlineData("城裡的人們抬頭望", 80, "城裡的人|們抬頭望")]
    [InlineData("今晚的祭，你來", 80, "今晚的|祭，你來")]
    [InlineData("她說「好」然後", 60, "她說|「好」|然後")]
    [InlineData("茶山……風鈴", 60, "茶|山……|風鈴")]
    [InlineData("唱著歌♪再見", 60, "唱著|歌♪|再見")]
    [InlineData("他們都忙著說自己很忙。", 180, "他們都忙著說|自己很忙。")]
    [InlineData("一千盞，一盞未濕。", 150, "一千盞，|一盞未濕。")]
    [InlineData("該不會是在記仇吧？", 160, "該不會是在|記仇吧？")]
    [InlineData("只有在很遠很遠的地方，燈還亮著。", 260, "只有在很遠很遠的地方，|燈還亮著。")]
    [InlineData("五千點經驗\n是我的", 80, "五千點|經驗|是我的")]
    [InlineData("go home now", 60, "go |home |now")]
    [InlineData("一\n\n二", 100, "一||二")]
    [InlineData("末行\n", 100, "末行|")]
    [InlineData("Wwwwwwwwwwwwwwwww", 60, null)]
    public void Lines_end_where_readers_expect_it(string text, float width, string? expected)
    {
        var layout = new TextLayout();
        layout.Update(text, Settings, new(width, 1000), default);

        // Start and Length count in the source text, and the break itself belongs to no line:
        // 一\n\n二 gives 一, an empty piece and 二.
        var lines = layout.Lines.Select(line => text.Replace("\n", "", StringComparison.Ordinal).Length == 0 ? "" : text.Substring(line.Start, line.Length));
        // The small allowance is for rounding when widths are added up.
        Assert.All(layout.Lines, line => Assert.InRange(line.Width, 0, width + 0.1f));
        // The joined lines are also the failure message, so a failing row shows where the breaks
        // really fell.
        Assert.True(expected is null || expected == string.Join('|', lines), string.Join('|', lines));
    }

    /// <summary>
    /// Indices count UTF-16 units. The thumb takes 1 and 2 and its skin tone 3 and 4, so only 0, 1
    /// and 5 begin a sign; in the second row the variation selector at 2 gets no entry.
    /// </summary>
    [Theory]
    [InlineData("a👍🏽b", 0, 1, 5)]
    [InlineData("a❤️", 0, 1)]
    public void Parts_of_a_sign_take_no_room_of_their_own(string text, params int[] expected)
    {
        var layout = new TextLayout();
        layout.Update(text, Settings, new(1000), default);
        Assert.Equal(expected, layout.Characters.Select(static character => character.Index));
    }

    [Fact]
    public void Lines_stay_where_they_are_while_somebody_writes()
    {
        var layout = new TextLayout();
        layout.Update("一千盞，一盞未濕。", Settings with { IsTyped = true }, new(150, 1000), default);

        // Without IsTyped the same text at the same width breaks after four signs, as a row above
        // shows. While typing, the line is filled further instead of being ended at the comma.
        Assert.Equal(6, layout.Lines[0].Length);
    }

    [Fact]
    public void A_text_fits_into_the_size_that_was_measured_for_it()
    {
        foreach (var text in new[] { "攻擊力 12,345（＋15%）", "Lantern City 燈籠城", "一" })
        {
            // Unlimited width gives the size of a single line. Laying the text out in exactly that
            // size must not wrap it, which a size rounded down even slightly would do.
            var size = TextLayout.Measure(text, Settings, new(float.PositiveInfinity));
            var layout = new TextLayout();
            layout.Update(text, Settings, size, default);

            Assert.Single(layout.Lines);
            Assert.Equal(size, layout.Size);
        }
    }

    [Fact]
    public void A_narrow_measure_wraps_and_grows_in_height()
    {
        var line = TextLayout.Measure("寶石燈籠", Settings, new(float.PositiveInfinity));
        // A width of 45 holds two signs of 20, so four signs make two lines: 40 by 2 × 24 = 48.
        // The result is as wide as the widest line, not as the box.
        var wrapped = TextLayout.Measure("寶石燈籠", Settings, new(45, float.PositiveInfinity));
        var spread = TextLayout.Measure("寶石燈籠", Settings with { LineSpacing = 1.5f }, new(45, float.PositiveInfinity));

        Assert.Equal(new Vector2(80, 24), line);
        Assert.Equal(new Vector2(40, 48), wrapped);
        // The spacing stretches only the step from one line to the next: 24 + 1.5 × 24 = 60, not
        // 72.
        Assert.Equal(60, spread.Y, 0.01f);
    }

    [Fact]
    public void Each_visible_glyph_is_one_quad_from_its_upper_left_corner_round()
    {
        var layout = new TextLayout();
        layout.Update("燈 籠", Settings, new(100, 30), default);

        // The space has an advance but no quad, so two signs with four vertices each make 8.
        Assert.Equal(8, layout.Mesh.VertexCount);
        var corners = layout.Mesh.Vertices[..4].ToArray().Select(vertex => vertex.Position).ToArray();
        // Corners 0 and 3 share the left edge and corners 0 and 1 the top, which makes the order
        // upper left, upper right, lower right, lower left. The two triangles below rely on it.
        Assert.True(corners[0].X == corners[3].X && corners[1].X == corners[2].X && corners[0].X < corners[1].X);
        Assert.True(corners[0].Y == corners[1].Y && corners[2].Y == corners[3].Y && corners[0].Y > corners[3].Y);
        Assert.Equal([0, 1, 2, 2, 3, 0], layout.Mesh.Triangles[..6].ToArray());
    }

    [Theory]
    [InlineData(TextAnchor.UpperLeft, -80, 88)]
    [InlineData(TextAnchor.UpperRight, 80, 88)]
    [InlineData(TextAnchor.MiddleCenter, 0, 0)]
    [InlineData(TextAnchor.LowerRight, 80, -88)]
    public void Chinese_characters_fill_the_middle_of_their_line(TextAnchor anchor, float x, float y)
    {
        var layout = new TextLayout();
        layout.Update("國國", Settings with { Alignment = anchor }, new(200, 200), new(0.5f));

        Assert.InRange(layout.Mesh.Bounds.Center.X, x - 1, x + 1);
        Assert.InRange(layout.Mesh.Bounds.Center.Y, y - 1, y + 1);
    }

    [Fact]
    public void Tags_change_letters_and_unknown_or_open_ones_are_text()
    {
        var layout = new TextLayout();
        layout.Update("<color=#FF000080>紅</color><size=40>大</size><color=lime>綠</color><color=red>無<nope>", Settings, new(1000, 100), default);

        // Each glyph has four vertices, so each fourth one gives one colour per glyph.
        var colors = layout.Mesh.Vertices.ToArray().Where((_, index) => index % 4 == 0).Select(vertex => vertex.Color).ToArray();
        Assert.Equal([new(255, 0, 0, 128), new(255, 255, 255), new(0, 255, 0)], colors[..3]);
        // The three tagged signs lose their tags, while the tag that is never closed and the
        // unknown one are drawn letter by letter.
        Assert.Equal(3 + "<color=red>無<nope>".Length, colors.Length);
        // The tallest sign sets the height of the line: 40 × 24 / 20 = 48.
        Assert.Equal(48, layout.Lines[0].Height, 0.01f);
    }

    [Fact]
    public void Truncation_leaves_out_whole_lines_but_never_the_first()
    {
        var layout = new TextLayout();
        // Two lines need 48 of the 50, a third would need 72. With a height of 5 not even one
        // fits, and the first is kept all the same.
        layout.Update("一\n二\n三", Settings, new(100, 50), default);
        Assert.Equal(2, layout.Lines.Count);

        layout.Update("一\n二\n三", Settings, new(100, 5), default);
        Assert.Single(layout.Lines);

        layout.Update("一\n二\n三", Settings with { VerticalOverflow = VerticalOverflow.Overflow }, new(100, 5), default);
        Assert.Equal(3, layout.Lines.Count);
    }

    [Fact]
    public void Best_fit_takes_the_largest_size_that_fits()
    {
        var layout = new TextLayout();
        // Overflow keeps the text on one line, so 4 × 25 = 100 just fills the width and 26 would
        // need 104. With wrapping, two lines would leave room for a larger size.
        layout.Update("寶石燈籠", Settings with { IsBestFit = true, BestFitMaxSize = 60, HorizontalOverflow = HorizontalOverflow.Overflow }, new(100, 100), default);

        Assert.Equal(25, layout.FontSize);
    }

    [Fact]
    public void The_caret_follows_the_text_over_tags_and_line_ends()
    {
        const string text = "一<b>二</b>\n三";
        var layout = new TextLayout();
        layout.Update(text, Settings, new(100, 100), new(0, 1));

        // CaretAt takes an index into the source text, tags included, and returns the foot of the
        // line, hence -24 for the first and -48 for the second.
        Assert.Equal(new Vector2(20, -24), layout.CaretAt(text.IndexOf('二')));
        Assert.Equal(new Vector2(40, -24), layout.CaretAt(text.IndexOf('\n')));
        Assert.Equal(new Vector2(0, -48), layout.CaretAt(text.IndexOf('三')));
        Assert.Equal(new Vector2(20, -48), layout.CaretAt(text.Length));
        Assert.Equal(text.IndexOf('二'), layout.IndexAt(new(22, -10)));
        // A point to the right of the last line gives the end of the text.
        Assert.Equal(text.Length, layout.IndexAt(new(90, -40)));
    }

    [Fact]
    public void An_empty_text_still_has_a_caret()
    {
        var layout = new TextLayout();
        layout.Update("", Settings, new(100, 24), new(0, 1));

        // The caret stands at the foot of a line of normal height although there is no glyph to
        // take it from.
        Assert.Equal(new Vector2(0, -24), layout.CaretAt(0));
        Assert.Equal(0, layout.IndexAt(new(50, -10)));
    }

    /// <summary>
    /// The rows hold lone and swapped surrogates, control characters, joined emoji, right-to-left
    /// letters, tags with absurd or broken values, and font sizes of zero, below zero and far too
    /// large. A row passes if neither layout nor drawing throws and the size is finite.
    /// </summary>
    [Theory]
    [InlineData("燈\uD83D", 20)]
    [InlineData("\uDE00\uD83D燈", 20)]
    [InlineData("\0\t\u200B\uFFFF", 20)]
    [InlineData("👩‍👩‍👧 שלום", 20)]
    [InlineData("<size=99999999999>燈</size><color=#zz>籠", 20)]
    [InlineData("燈籠", 0)]
    [InlineData("燈籠", -5)]
    [InlineData("燈籠", 100_000)]
    public void Whatever_others_have_written_can_be_shown(string text, int size)
    {
        using var canvas = new Canvas();
        var layout = new TextLayout();

        layout.Update(text, new TextSettings { FontSize = size, OutlineWidth = 2 }, new(100, 100), default);
        canvas.Add(new(layout.Mesh, Matrix4x4.Identity) { Texture = layout.Texture }).Render();

        // The sum is finite only if both parts are, so one check covers infinity and NaN in
        // either.
        Assert.True(float.IsFinite(layout.Size.X + layout.Size.Y));
    }

    [Fact]
    public void An_unchanged_text_costs_nothing()
    {
        var layout = new TextLayout();
        Assert.True(layout.Update("寶石燈籠", Settings, new(100, 100), default));
        // Update returns whether it had to lay out anew. Callers may therefore call it each frame
        // and refresh what depends on it only when it returns true.
        Assert.False(layout.Update("寶石燈籠", Settings, new(100, 100), default));
        Assert.Equal(0, Garbage.Of(() => layout.Update("寶石燈籠", Settings, new(100, 100), default)));
    }

    [Fact]
    public void More_glyphs_than_a_sheet_holds_are_all_shown()
    {
        using var canvas = new Canvas();
        var first = new TextLayout();
        first.Update("燈", Settings, new(100, 100), default);
        var many = string.Concat(Enumerable.Range(0x4E00, 700).Select(code => (char)code));
        var layout = new TextLayout();
        // Twelve signs of 48 fit into a line of 600, so 700 signs need 59 lines, far more than
        // 1000 holds. Without Overflow, truncation would drop most of them and the sheet would not
        // fill up.
        layout.Update(many, Settings with { FontSize = 48, VerticalOverflow = VerticalOverflow.Overflow }, new(600, 1000), default);

        Assert.Equal(700 * 4, layout.Mesh.VertexCount);
        Assert.NotSame(first.Texture, layout.Texture);
        // The text is the same, but its glyphs lie on a sheet that is no longer current, so Update
        // lays out again and takes up the new texture. A layout that isn't updated keeps the old
        // one.
        Assert.True(first.Update("燈", Settings, new(100, 100), default));
        Assert.Same(first.Texture, layout.Texture);
    }

    [Fact]
    public void Outlines_have_their_own_colour_around_the_letter()
    {
        var layout = new TextLayout();
        using var canvas = new Canvas(2);
        layout.Update("一", new TextSettings { FontSize = 100, OutlineWidth = 10, Color = Canvas.Red }, new(120, 120), default);
        canvas.Add(new DrawItem(layout.Mesh, Matrix4x4.CreateTranslation(20, 20, 0)) { Texture = layout.Texture, Outline = Color.Parse("#00FF00") }).Render();

        // The column crosses the flat stroke from below to above, so it must meet the outline as
        // well as the letter.
        var column = Enumerable.Range(0, 280).Select(y => canvas.At(140, y)).Distinct().ToArray();
        Assert.Contains(Canvas.Red, column);
        Assert.Contains(Canvas.Green, column);
        // Neither red nor green contains blue, so any blue would show that a third colour had got
        // in.
        Assert.DoesNotContain(column, color => color.B > 0);
    }
}
