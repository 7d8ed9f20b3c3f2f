using System.Net;
using Solvane.Quorin.Areas.Shared.Scenes;
using Solvane.Quorin.Core;
using Solvane.Share.Enums;
using Talmet.Quorin.Asset;

namespace Gallery.Shows.Shared;

/// <summary>Pages of the game's servers.</summary>
internal static class Pages
{
    private static readonly string LongPage = $"""
        <!DOCTYPE html><html lang="zh-TW"><head><title>說明</title></head><body>
        <img src="News/Welcome">
        <h1>{Widgets.LongName}</h1><p>{Widgets.LongText}</p>
        <h2>先準備這些</h2><ol><li>一盞燈</li><li>{Widgets.LongText}</li></ol>
        <h3>別忘了</h3><ul><li>宵夜</li><li><strong>止滑的鞋</strong></li></ul>
        <p>還是不懂嗎？<a href="game://News?id=5">看看新手上路</a></p><hr>
        <a class="button" href="game://GetReward?id=1&amp;rewardId=1">領取報酬</a>
        {string.Concat(Enumerable.Repeat($"<p>{Widgets.LongText}</p>", 8))}
        </body></html>
        """;

    [Show("Shared/WebPages", 2.4f, 4.4f, 6.4f)]
    private static void Show()
    {
        var server = GameData.StartServer();
        ObservableAssetBundle.AssetBundleBaseURL = server.EndPoints["AssetBundleBaseURL"];
        ObservableAssetBundle.Source = new BundleDownloads();
        var news = server.EndPoints["ApiEndPoint"] + "/WebView/News?id=";
        Widgets.Ask(
            new CommonWebViewPopupSceneArgs("公告", "來自營運團隊", new(news + 1), NewsCategory.FromOperator),
            new CommonWebViewPopupSceneArgs(Widgets.LongName, Widgets.LongText, Serve(LongPage), NewsCategory.Strategy),
            new CommonWebViewPopupSceneArgs("空白頁", "", Serve("<html></html>")));
    }

    /// <summary>Answers one request with a page.</summary>
    private static Uri Serve(string page)
    {
        var listener = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        Task.Run(async () =>
        {
            using var client = await listener.AcceptTcpClientAsync();
            await using var stream = client.GetStream();
            await stream.ReadAtLeastAsync(new byte[1024], 1);
            var body = System.Text.Encoding.UTF8.GetBytes(page);
            await stream.WriteAsync(System.Text.Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Type: text/html; charset=utf-8\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n"));
            await stream.WriteAsync(body);
        });
        return new($"http://{listener.LocalEndpoint}/");
    }
}
