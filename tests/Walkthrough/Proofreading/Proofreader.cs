/*
 * Turns the scene objects on screen into lines of text, one for each mistake found in words,
 * pictures, buttons or the title bar. Read takes the list of shown graphics once and hands it to
 * the checks, which measure places through Places and leave pictures, contrast and wording to
 * PictureProofs, ContrastProofs and WordProofs. The order of that list counts: a later graphic is
 * taken to be drawn over an earlier one. A Deliberate component in an object's lineage silences
 * the kinds of mistake it names, though dead parts of buttons and a missing title are reported
 * regardless. The findings are lazy queries, so the screen has to stay as it is until they have
 * been enumerated.
 */
using System.Text.RegularExpressions;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Features.UI.RecyclableListView;
using Talmet.Quorin.Components.UI;

namespace Walkthrough;

/// <summary>Reads a drawn screen for mistakes that a player would notice. It goes by the scene objects, not by pixels.</summary>
internal static partial class Proofreader
{
    /// <summary>
    /// Compared with the size that the layout used, so a text that was shrunk to fit is judged by
    /// what it shrank to.
    /// </summary>
    private const int SmallestSize = 14;

    /// <summary>Pixels that nobody sees.</summary>
    private const float Slack = 2;

    /// <summary>Letters that share more than this stand on each other.</summary>
    private const float CommonInk = 4;

    /// <summary>
    /// Closing marks and stops belong to the words before them, so a line after the first must not
    /// start with one.
    /// </summary>
    private const string NeverFirst = "，。、！？：；」』）】";

    /// <summary>Names scene and object of each mistake.</summary>
    /// <param name="top">The scene whose buttons must take taps, if any does.</param>
    /// <param name="seen">The same screen, drawn.</param>
    public static IEnumerable<string> Read(SceneObject? top, Snapshot seen)
    {
        // IsCovered and FindCollisions use positions in this list as drawing order, so it must not
        // be sorted or filtered before they get it.
        var shown = Places.ShownGraphics();
        var ofPictures =
            from graphic in shown
            let mistake = PictureProofs.Read(graphic)
            where mistake is not null && !IsMeant(graphic.SceneObject, Oddities.Stretched)
            select $"{Places.Describe(graphic.SceneObject)} {mistake}";
        // Contrast is null when no letter of the text can be seen, and null < Least is false, so
        // such texts drop out here.
        var ofColours =
            from text in shown.OfType<Text>()
            where top is not null && Places.IsWithin(text.SceneObject, top)
            let contrast = ContrastProofs.Read(text, WindowOf(text), seen)
            where contrast < ContrastProofs.Least && !IsMeant(text.SceneObject, Oddities.Faint) && !IsCovered(text, shown)
            select $"{Places.Describe(text.SceneObject)} hardly stands out: \"{Shorten(text.text)}\"";
        // The exception is looked up for each mistake by its kind: a text that is allowed to
        // overflow is still reported for its wording.
        var ofTexts =
            from text in shown.OfType<Text>()
            where !string.IsNullOrWhiteSpace(text.text) && Places.Of(text.SceneObject).Overlaps(Places.WholeScreen)
            from mistake in MistakesOf(text)
            where !IsMeant(text.SceneObject, mistake.Kind)
            select $"{Places.Describe(text.SceneObject)} {mistake.What}: \"{Shorten(text.text)}\"";
        // Without a top scene there are no buttons to check. A button of which nothing is drawn is
        // passed over, since a player wouldn't try to tap it.
        var ofButtons =
            from button in top?.GetComponentsInChildren<Selectable>() ?? []
            where button is Button or Toggle or InputField && button.IsActiveAndEnabled && button.IsInteractable() && !IsMeant(button.SceneObject, Oddities.Unreachable)
            where shown.Exists(graphic => Places.IsWithin(graphic.SceneObject, button.SceneObject))
            let obstacle = FindObstacle(button.SceneObject)
            where obstacle is not null
            select $"{Places.Describe(button.SceneObject)} can't be tapped: {obstacle}";
        // Unlike the queries above, this is decided at once, when Read is called.
        string[] ofTitle = Titlebar.Instance.IsActive.Value && string.IsNullOrWhiteSpace(Titlebar.Instance.Title.Value)
            ? ["The title bar names no screen. SceneMaster.tsv has no row for it."]
            : [];
        // FindCollisions gathers its texts during this call, while the other checks do their
        // measuring only as the caller enumerates. Enumerating twice measures twice.
        return ofTitle.Concat(ofTexts).Concat(ofColours).Concat(ofPictures).Concat(ofButtons).Concat(FindDeadParts(shown)).Concat(FindCollisions(shown));
    }

    /// <summary>The words as they are shown, without tags.</summary>
    public static string WordsOf(Text text) => text.SupportRichText ? Tag().Replace(text.text, "") : text.text;

    /// <summary>
    /// One text can yield several mistakes, but at most one about its room, because the three tests
    /// for that exclude each other.
    /// </summary>
    private static IEnumerable<(Oddities Kind, string What)> MistakesOf(Text text)
    {
        var layout = text.Layout;
        // A layout without lines has nothing to judge. Otherwise the pattern also supplies the
        // last line for the tests below.
        if (layout.Lines is not [.., var last])
        {
            yield break;
        }

        // What stands in an input field may be a player's own words, so room and wording aren't
        // held against it. Size, glyphs and line breaks still are.
        var isTyped = text.GetComponentInParent<InputField>()?.TextComponent == text;
        var room = text.RectTransform.Size;
        // Characters behind the end of the last line found no place in the layout. Spaces and line
        // breaks there don't count, as nobody misses them.
        if (!isTyped && layout.Characters.Skip(last.Start + last.Length).Any(static character => character.Character > ' '))
        {
            yield return (Oddities.Overflow, "is cut off");
        }
        else if (!isTyped && ((room.X > 0 && layout.Size.X > room.X + Slack) || (room.Y > 0 && layout.Size.Y > room.Y + Slack + (layout.FontSize * 0.2f))))
        {
            // A side of zero or less is not measured. Height gets a fifth of the font size on top
            // of the slack: at size 20 in a room 30 high, only a layout higher than 30 + 2 + 4 =
            // 36 is reported.
            yield return (Oddities.Overflow, $"needs {layout.Size.X:0}×{layout.Size.Y:0} and has {room.X:0}×{room.Y:0}");
        }
        else if (!isTyped && FindCutter(text) is { } cutter)
        {
            yield return (Oddities.Overflow, $"is cut by {cutter}");
        }

        if (layout.FontSize < SmallestSize)
        {
            yield return (Oddities.Small, $"has size {layout.FontSize}");
        }

        // An empty line may start behind the last character, so its length is tested before its
        // first character is looked up.
        if (layout.Lines.Skip(1).Any(line => line.Length > 0 && NeverFirst.Contains((char)layout.Characters[line.Start].Character)))
        {
            yield return (Oddities.Wording, "has a line that begins with punctuation");
        }

        // Glyph 0 is what a font gives for a character that it doesn't have.
        if (layout.Characters.Any(static character => character.Glyph.Id == 0 && character.Character > ' '))
        {
            yield return (Oddities.Wording, "lacks a glyph");
        }

        // Only a character left over by wrapping counts. If the last paragraph is itself a single
        // character, somebody wrote it so; and if the line before has two characters or fewer, the
        // text is narrow anyway. Punctuation is not counted, so a last line "了。" has one letter
        // and is reported.
        if (layout.Lines is [.., { Length: > 2 }, _] && WordsOf(text).TrimEnd().Split('\n')[^1].Length != 1 && CountLetters(layout, last) == 1)
        {
            yield return (Oddities.Wording, "ends in a line with a single character");
        }

        if (!isTyped && Foreign().Match(text.text) is { Success: true } foreign)
        {
            yield return (Oddities.Wording, $"has '{foreign.Value}', which nobody writes in Taiwan");
        }

        if (!isTyped && WordProofs.Read(WordsOf(text)) is { } fault)
        {
            yield return (Oddities.Wording, fault);
        }

        // Tags that the text understands are gone by now. One that still shows up is either broken
        // or stands in a text without rich text.
        if (!isTyped && Unfinished().Match(WordsOf(text)) is { Success: true } raw)
        {
            yield return (Oddities.Wording, $"shows '{raw.Value}'");
        }
    }

    /// <summary>
    /// Counts what is neither blank nor punctuation, so that a full stop doesn't make a lonely
    /// character look like two.
    /// </summary>
    private static int CountLetters(TextLayout layout, TextLine line) =>
        layout.Characters.Skip(line.Start).Take(line.Length).Count(static character => character.Character > ' ' && !char.IsPunctuation((char)character.Character));

    /// <summary>Words and pictures of buttons that can be tapped, but not there.</summary>
    private static IEnumerable<string> FindDeadParts(List<Graphic> shown) =>
        from part in shown
        let button = part.GetComponentInParent<Selectable>()
        where button is Button or Toggle && button.IsActiveAndEnabled && button.IsInteractable()
        let words = part as Text
        where words is null or { Layout.Mesh.VertexCount: > 0 }
        let middle = words is null ? Places.Of(part.SceneObject).Center : InkOf(words).Center
        where Places.WholeScreen.Contains(middle) && (words is not null || Places.Of(button.SceneObject).Contains(middle)) && Places.LetsThrough(part, middle, button.SceneObject) && Places.Reach(button.SceneObject) is not null
        select $"{Places.Describe(button.SceneObject)} takes no taps on {(words is null ? Places.NameOf(part.SceneObject) : $"its words \"{Shorten(words.text)}\"")}";

    /// <summary>Texts whose letters stand on those of another, with nothing between them that hides the lower one.</summary>
    private static IEnumerable<string> FindCollisions(List<Graphic> shown)
    {
        // Each text keeps its position among all graphics, not just among texts, so that what is
        // drawn between two texts can be found later. The array stays in ascending order.
        var written = (
            from item in shown.Select(static (graphic, order) => (graphic, order))
            let text = item.graphic as Text
            where text is { Layout.Mesh.VertexCount: > 0 } && !IsMeant(text.SceneObject, Oddities.Crowded)
            select (Text: text, Order: item.order, Letters: LettersOf(text))).ToArray();
        // TakeWhile relies on that order and makes each pair come up once, the later text as the
        // upper one. For positions 3 and 7, graphics 3 to 6 are searched for one that covers the
        // meeting point; texts among them hide nothing. Texts under different root canvases aren't
        // compared.
        return
            from upper in written
            from lower in written.TakeWhile(other => other.Order < upper.Order)
            where lower.Text.Canvas?.RootCanvas == upper.Text.Canvas?.RootCanvas
            let meeting = FindMeeting(lower.Letters, upper.Letters)
            where meeting is not null && !shown.Take(upper.Order).Skip(lower.Order).Any(between => between is not Text && Places.Of(between.SceneObject).Contains(meeting.Value))
            select $"{Places.Describe(upper.Text.SceneObject)} \"{Shorten(upper.Text.text)}\" stands on \"{Shorten(lower.Text.text)}\"";
    }

    /// <summary>The middle of a spot that letters of both texts take.</summary>
    private static Vector2? FindMeeting(Rect[] some, Rect[] others)
    {
        foreach (var letter in some)
        {
            foreach (var other in others)
            {
                var common = letter.Intersect(other);
                // Both sides must exceed the limit: letters that share 10×3 merely touch, those
                // that share 5×5 collide. The first such spot stands for the whole pair.
                if (common.Width > CommonInk && common.Height > CommonInk)
                {
                    return common.Center;
                }
            }
        }

        return null;
    }

    /// <summary>Where a player sees the letters, without their outlines.</summary>
    private static Rect[] LettersOf(Text text)
    {
        var corners = text.Layout.Mesh.Vertices;
        // The outline is a fraction of the font size and widens the letters on each side: 0.1 at
        // size 20 takes 2 off every edge.
        var margin = new Vector2(text.OutlineWidth * text.Layout.FontSize);
        var window = WindowOf(text);
        var letters = new List<Rect>();
        for (var i = 0; i + 3 < corners.Length; i += 4)
        {
            // A letter has four corners in a row, of which the fourth is its minimum and the
            // second its maximum.
            var own = Rect.FromMinMax(corners[i + 3].Position.AsVector2() + margin, corners[i + 1].Position.AsVector2() - margin);
            var place = Places.Of(text.SceneObject, own).Intersect(window);
            // Letters that a mask or the screen's edge hides entirely are dropped, so they can't
            // collide with anything.
            if (place is { Width: > 0, Height: > 0 })
            {
                letters.Add(place);
            }
        }

        return [.. letters];
    }

    /// <summary>Whether something that is drawn later may hide the text.</summary>
    private static bool IsCovered(Text text, List<Graphic> shown)
    {
        // Only the middle is tested. The text must come from the list: for a stranger IndexOf
        // gives -1, and the search would start at the first graphic.
        var middle = Places.Of(text.SceneObject).Center;
        return shown.Skip(shown.IndexOf(text) + 1).Any(later => later is not Text && Places.Of(later.SceneObject).Contains(middle));
    }

    /// <summary>The part of the screen that masks leave to a text.</summary>
    private static Rect WindowOf(Text text) =>
        Places.Lineage(text.SceneObject).Where(IsMask).Select(Places.Of).Aggregate(Places.WholeScreen, static (seen, window) => seen.Intersect(window));

    /// <summary>The edge that runs through the letters, unless a player can scroll them into view.</summary>
    private static string? FindCutter(Text text)
    {
        if (text.Layout.Mesh.VertexCount == 0 || text.GetComponentInParent<ScrollRect>() is not null || text.GetComponentInParent<RecyclableListView>() is not null)
        {
            return null;
        }

        var ink = InkOf(text);
        // An edge that doesn't meet the letters at all ends the search, since they are then hidden
        // rather than cut. Edges that contain them are passed over, and the first that contains
        // only a part is named. If there is none, the default tuple has a null name, which means
        // uncut.
        return Places.Lineage(text.SceneObject).Where(IsMask).Select(static mask => (mask.Name, Place: Places.Of(mask)))
            .Append((Name: "the screen's edge", Place: Places.WholeScreen))
            .TakeWhile(edge => edge.Place.Overlaps(ink))
            .FirstOrDefault(edge => !edge.Place.Contains(ink.Min) || !edge.Place.Contains(ink.Max)).Name;
    }

    /// <summary>Where the letters of a text stand, without their outlines.</summary>
    private static Rect InkOf(Text text)
    {
        var bounds = text.Layout.Mesh.Bounds;
        // The slack lets letters cross an edge slightly before FindCutter objects. Both sides
        // shrink alike, so the middle that FindDeadParts uses stays put.
        var margin = new Vector2(Slack + (text.OutlineWidth * text.FontSize));
        return Places.Of(text.SceneObject, Rect.FromMinMax(bounds.Min.AsVector2() + margin, bounds.Max.AsVector2() - margin));
    }

    /// <summary>What is scrolled out of view or lies below a curtain over the whole screen is out of reach for a reason.</summary>
    private static string? FindObstacle(SceneObject button)
    {
        var middle = Places.Of(button).Center;
        // Either a mask hides the middle, as when a list is scrolled, or the button can be reached
        // somewhere; neither is a mistake.
        if (Places.Lineage(button).Any(level => IsMask(level) && !Places.Of(level).Contains(middle)) || Places.Reach(button) is not null)
        {
            return null;
        }

        if (!Places.WholeScreen.Contains(middle))
        {
            return button.GetComponentInParent<ScrollRect>() is null ? "it lies off the screen" : null;
        }

        if (Places.HitAt(middle) is not { } hit)
        {
            return "nothing takes taps there";
        }

        // As a share of the screen in each direction: 1080×1200 on a screen of 1080×1920 gives 1 ×
        // 0.625, which is over half and counts as a curtain.
        var cover = Places.Of(hit).Size / Screen.Size;
        // If the tap lands on something that the button itself lies within, on the same canvas,
        // the button let it through. That is reported however large the thing is.
        var isBehind = hit.GetComponentInParent<Canvas>() == button.GetComponentInParent<Canvas>() && Places.IsWithin(button, hit);
        return !isBehind && (cover.X * cover.Y > 0.5f || IsCurtainAt(middle) || button.GetComponentInParent<ScrollRect>() is not null) ? null : $"{Places.Describe(hit)} takes the tap";

        bool IsCurtainAt(Vector2 point)
        {
            // The topmost hit may be small and yet belong to a curtain. So everything hit before
            // the button is measured, provided the button is among the hits at all.
            var hits = Places.HitsAt(point);
            return hits.Any(other => Places.IsWithin(other, button))
                && hits.TakeWhile(other => !Places.IsWithin(other, button)).Select(static other => Places.Of(other).Size / Screen.Size).Any(static size => size.X * size.Y > 0.5f);
        }
    }

    private static bool IsMask(SceneObject item) => item.GetComponent<RectMask2D>() is not null || item.GetComponent<Mask>() is not null;

    /// <summary>
    /// The mark may sit anywhere in the lineage, so one on a panel also covers what is inside it.
    /// </summary>
    private static bool IsMeant(SceneObject item, Oddities oddity) => Places.Lineage(item).Any(level => level.GetComponent<Deliberate>()?.Oddities.HasFlag(oddity) == true);

    /// <summary>
    /// Line breaks become a visible \n, which keeps each mistake on one line.
    /// </summary>
    private static string Shorten(string text) => (text.Length > 30 ? text[..30] + "…" : text).ReplaceLineEndings("\\n");

    /// <summary>
    /// Takes away only complete tags of these four kinds. A "&lt;color=red" that is never closed by
    /// "&gt;" stays in the words, where Unfinished finds it.
    /// </summary>
    [GeneratedRegex(@"</?(?:color|size|b|i)(?:=[^>]*)?>")]
    private static partial Regex Tag();

    /// <summary>A gap that nobody filled, a tag that nobody read, or a name from the code.</summary>
    [GeneratedRegex(@"\{\d+[^}]*\}|</?(?:color|size)\b|\b[A-Z][a-z]+(?:\.[A-Z]\w+)+|\b[A-Z][a-z]+(?:[A-Z][a-z]+)+\b|\\n|\bNaN\b")]
    private static partial Regex Unfinished();

    /// <summary>Japanese letters, and characters that are written in another way in Traditional Chinese.</summary>
    [GeneratedRegex("[ぁ-ヺ増撃点軽効学伝帰対応価専産錬晩従経験検戻続変営囲発売読実鉱図収気楽両仮会処剣労区単厳円駅悪懐戦択担拡挙捜数断昼条権歓歯歳残毎浄涙満滝潜炉焼犠独獣畳盗県砕礼稲穂竜粛糸絵総縁縦繊聴脳臓舎芸薬蔵虫蛍覚観触訳誉譲豊賛転辺遅郷鉄銭録関闘険隠雑霊頼顔駆騒鶏黒齢们这说对时间问题进设处]")]
    private static partial Regex Foreign();
}
