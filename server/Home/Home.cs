using Solvane.Share.Responses.Asset;

namespace Solvane.Server;

internal sealed class Home(HomeTables tables) : IAnswers<IHome>
{
    public QuorinAssetSourceResponse GetHomeBackgroundAssetAsync() => tables.Home.Background;
}
