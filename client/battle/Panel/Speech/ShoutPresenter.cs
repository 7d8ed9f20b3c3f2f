/*
 * Shows a chat or guild battle message as a line of text that crosses the screen. PlayShout picks
 * size and colour by the message's type, builds the text with GetShoutText, measures it and starts
 * the tween, whose end is the returned signal.
 */
using Solvane.Quorin.Areas.Battle.Scripts.Message;
using Solvane.Share.Logics;
using Talmet.Quorin.Components.UI.Animation;

namespace Solvane.Quorin.Areas.Battle.Presenters.Message;

/// <summary>A shout on its way across the screen, from the right to the left.</summary>
public sealed class ShoutPresenter : ScriptComponent
{
    private const float SmallFontSizeRatio = 0.5f;
    private const float MiddleFontSizeRatio = 0.75f;

    private static readonly Color enemyColor = new(1, 0, 0);
    private static readonly Color friendColor = new(0, 1, 0);

    /// <summary>
    /// The full size, kept apart from Text.FontSize, which each shout overwrites with its own share
    /// of it.
    /// </summary>
    [Stored]
    private int FontSize { get; set; }

    [Stored]
    private Color fontColor = Color.White;

    [Stored]
    public Text Text { get; private set; } = null!;

    /// <summary>The seconds that it takes.</summary>
    [Stored]
    public float Duration { get; private set; }

    /// <summary>A guild's shout from another field names that first.</summary>
    public static string GetShoutText(ShoutMessageBase message) =>
        (message is GuildBattleShoutMessage { IsOtherField: true } shout ? FieldName(shout.ChatRoomIdType) : "") + Term.Other.ShoutTemplate.GetTermFormat(message.Name ?? "", message.Body);

    /// <summary>Runs at any height of its parent, and tells when it has gone.</summary>
    public IObservable<Unit> PlayShout(ShoutMessageBase message)
    {
        // With a FontSize of 30, a feed from another field gets 22 (22.5 cut off) and a guild
        // shout from there 15.
        var (ratio, color) = message switch
        {
            GuildBattleFeedMessage feed => (feed.IsOtherField ? MiddleFontSizeRatio : 1, feed.IsEnemy ? enemyColor : friendColor),
            GuildBattleShoutMessageBase shout => (shout.IsOtherField ? SmallFontSizeRatio : 1, Color.White),
            _ => (1, fontColor),
        };
        (Text.text, Text.FontSize, Text.Color) = (GetShoutText(message), (int)(FontSize * ratio), color);
        // Measured after text and size are set, as the width depends on both. A text of 600 on a
        // screen of 1000 gives a reach of 800: centred there, its left edge is at 500, just
        // outside.
        var (reach, room) = ((Text.PreferredWidth + UIScreen.Width) / 2, (((RectTransform)Transform.Parent!).GetHeight() - Text.FontSize) / 2);
        Transform.LocalPosition = new(reach, Chance.Range(-room, room), 0);
        SceneObject.SetActive(true);
        return LocalXTween.Add(SceneObject, Duration, -reach).OnCompleteAsObservable();
    }

    /// <summary>
    /// The terms run one step behind the letters: room A is the ace field, room B takes the term
    /// FieldA. Other rooms get no prefix.
    /// </summary>
    private static string FieldName(ChatRoomIdType room) => room switch
    {
        ChatRoomIdType.GuildBattleFieldA => Term.GuildBattle.FieldAce.GetTerm(),
        ChatRoomIdType.GuildBattleFieldB => Term.GuildBattle.FieldA.GetTerm(),
        ChatRoomIdType.GuildBattleFieldC => Term.GuildBattle.FieldB.GetTerm(),
        ChatRoomIdType.GuildBattleFieldD => Term.GuildBattle.FieldC.GetTerm(),
        _ => "",
    };
}
