namespace Solvane.Quorin.Core.Extensions;

public static class Sentences
{
    /// <summary>Puts a full stop behind a sentence that is written without a mark at its end.</summary>
    public static string EndSentence(this string text)
    {
        var sentence = text.TrimEnd();
        return sentence is [.., var last] && (char.IsLetterOrDigit(last) || last == '」') ? sentence + "。" : sentence;
    }
}
