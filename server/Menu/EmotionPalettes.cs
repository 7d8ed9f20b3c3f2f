using Solvane.Share.Responses.User;

namespace Solvane.Server;

/// <summary>The positions that a player has changed. The others hold the gesture of their number.</summary>
internal sealed class EmotionPalette
{
    public const int Size = 8;

    public Dictionary<int, int> ByPosition { get; set; } = [];
}

internal sealed class EmotionPositions : IFills<UserEmotionAndPositionResponse>
{
    /// <summary>A gesture that is gone from the tables leaves its position empty.</summary>
    public void Fill(Player player, UserEmotionAndPositionResponse record) => record.PositionSettings =
    [
        .. Enumerable.Range(1, EmotionPalette.Size).Select(position => new UserEmotionResponse
        {
            PositionId = position,
            EmotionId = player.Section<EmotionPalette>().ByPosition.GetValueOrDefault(position, position) is var emotion && record.AllEmotions.Contains(emotion) ? emotion : 0,
        }),
    ];
}

internal sealed class EmotionPalettes(Session session, Possessions possessions, StackRecords records) : IAnswers<IEmotion>
{
    /// <summary>An id below 1 empties its position.</summary>
    public UserEmotionAndPositionResponse UpdatePositionEmotionIdAllAsync(int[] positionIds, int[] emotionIds)
    {
        var player = session.Player;
        Refusal.Unless(positionIds.Length == emotionIds.Length);
        foreach (var (position, emotion) in positionIds.Zip(emotionIds))
        {
            Refusal.Unless(position is >= 1 and <= EmotionPalette.Size && (emotion < 1 || possessions.Count(player, ObjectCategory.Emotion, emotion) > 0));
            player.Section<EmotionPalette>().ByPosition[position] = Math.Max(0, emotion);
        }

        return records.Emotions(player);
    }
}
