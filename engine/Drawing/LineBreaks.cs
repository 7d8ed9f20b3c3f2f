using System.Buffers;

namespace Engine.Drawing;

/// <summary>Where a line of Chinese or Latin text may end.</summary>
internal static class LineBreaks
{
    /// <summary>Closing marks stay with what they close.</summary>
    private static readonly SearchValues<char> NeverFirst = SearchValues.Create(
        "，。、！？：；…‥—～·・％‰℃」』）】〉》〕］｝”’ー々♪" + ",.!?:;%)]}»›ゝゞぁぃぅぇぉっゃゅょァィゥェォッャュョ");

    /// <summary>Opening marks stay with what they open.</summary>
    private static readonly SearchValues<char> NeverLast = SearchValues.Create("「『（【〈《〔［｛“‘＄￥＃" + "([{«‹$¥#");

    /// <summary>Particles that belong to the word before them.</summary>
    private static readonly SearchValues<char> Particles = SearchValues.Create("的了著過呢嗎吧啊喔呀啦嘛耶囉們裡");

    public static bool IsAllowedBetween(int before, int after)
    {
        if (IsSpace(after))
        {
            return false;
        }

        if (IsSpace(before))
        {
            return true;
        }

        if (IsIn(NeverLast, before) || IsIn(NeverFirst, after))
        {
            return false;
        }

        return IsWide(before) || IsWide(after) || (before == '-' && char.IsLetter((char)after));
    }

    public static bool EndsSentence(int character) => character is '。' or '！' or '？';

    public static bool IsSpace(int character) => character is ' ' or '\t' or '\u3000';

    /// <summary>Whether a character says nothing without others: a space or a mark that ends or closes something.</summary>
    public static bool IsMark(int character) => IsSpace(character) || IsIn(NeverFirst, character);

    public static bool LeansBack(int character) => IsIn(Particles, character);

    private static bool IsIn(SearchValues<char> set, int character) => character <= char.MaxValue && set.Contains((char)character);

    /// <summary>Characters that form words without spaces: Chinese, Japanese and full-width forms, and pictures.</summary>
    private static bool IsWide(int character) => character >= 0x2E80 && character is not (>= 0xAC00 and <= 0xD7AF);
}
