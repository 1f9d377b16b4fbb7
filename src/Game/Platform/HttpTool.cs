using System.Text;
using Shanmen.Server;
using SkiaSharp;

namespace Shanmen.Game;

/// <summary>
/// Sends requests to the game server and fetches pictures. Every request is answered once, on the game's thread;
/// null means that it failed. It outlives the scenes, and so do requests under way.
/// </summary>
public sealed class HttpTool : MonoSingleton<HttpTool>
{
    /// <summary>Seconds of real time after which nobody is waited for any longer.</summary>
    const double LongestWait = 10;

    /// <summary>How long a game that closes waits for what it has sent: the last copy of the record may be among it.</summary>
    static readonly TimeSpan WaitWhenClosing = TimeSpan.FromSeconds(1);

    const int LargestPicture = 4 << 20, LongestSide = 2048;

    /// <summary>A request under way. Its work fills in what came back.</summary>
    sealed class Asked
    {
        public required string Name;
        public required Action<Asked> End;
        public double Until;
        public bool ChangesServer;
        public volatile bool IsDone;
        public readonly CancellationTokenSource Cancel = new();
        public string? Text, Fault;
        public SKImage? Picture;
    }

    readonly List<Asked> underWay = [];

    /// <summary>Headers that go with every request to the game server.</summary>
    public Dictionary<string, string> RequestHeader { get; } = [];

    public void Get(string methodName, Action<string?>? callback) => Ask(HttpMethod.Get, methodName, null, callback);

    public void Post(string methodName, string jsonString, Action<string?>? callback)
    {
        // A whole record would drown the log.
        App.Log.Info($"url:{methodName} postData:{(jsonString.Length <= 300 ? jsonString : jsonString[..300] + "…")}");
        Ask(HttpMethod.Post, methodName, jsonString, callback);
    }

    /// <summary>Fetches a picture from any address.</summary>
    public void LoadImage(string url, Action<SKImage?> callback) =>
        Begin(new Asked { Name = url, End = asked => callback(asked.Picture) }, asked => FetchPicture(asked, url));

    protected override void Wake()
    {
        Node.SetParent(App.Scene.Root);
        base.Wake();
    }

    protected override void Step()
    {
        for (var i = underWay.Count - 1; i >= 0; i--)
            if (App.Clock.RealTime >= underWay[i].Until) GiveUp(underWay[i]);
    }

    void GiveUp(Asked late)
    {
        late.Cancel.Cancel();
        late.Text = null;
        late.Picture = null;
        late.Fault = $"no answer within {LongestWait} s";
        End(late);
    }

    protected override void Destroyed()
    {
        if (App.Options.Seed is null)
            SpinWait.SpinUntil(() => underWay.All(asked => asked.IsDone || !asked.ChangesServer), WaitWhenClosing);
        foreach (var asked in underWay) asked.Cancel.Cancel();
        underWay.Clear();
        base.Destroyed();
    }

    void Ask(HttpMethod method, string name, string? body, Action<string?>? callback)
    {
        var link = App.Service<ServerLink>();
        var headers = RequestHeader.ToArray();
        Begin(new Asked { Name = name, ChangesServer = body is not null, End = asked => callback?.Invoke(asked.Text) }, async asked =>
        {
            var client = await link.Client;
            using var request = new HttpRequestMessage(method, name);
            if (body is not null)
            {
                request.Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body));
                request.Headers.Add(GameServer.KeyHeader, link.Key);
            }
            foreach (var (header, value) in headers) request.Headers.TryAddWithoutValidation(header, value);
            using var answer = await client.SendAsync(request, asked.Cancel.Token);
            var text = await answer.Content.ReadAsStringAsync(asked.Cancel.Token);
            if (answer.IsSuccessStatusCode) asked.Text = text;
            else asked.Fault = $"HTTP {(int)answer.StatusCode}\n{text}";
        });
    }

    void Begin(Asked asked, Func<Asked, ValueTask> work)
    {
        var app = App;
        asked.Until = app.Clock.RealTime + LongestWait;
        underWay.Add(asked);
        app.InBackground(async () =>
        {
            try { await work(asked); }
            catch (Exception failure) { asked.Fault = failure.Message; }
            asked.IsDone = true;
        }, () => End(asked));
    }

    /// <summary>Hands the answer on, unless the request was given up before.</summary>
    void End(Asked asked)
    {
        if (!underWay.Remove(asked)) return;
        if (asked.Fault is not null) App.Log.Error($"{asked.Name}: {asked.Fault}");
        asked.End(asked);
    }

    static async ValueTask FetchPicture(Asked asked, string url)
    {
        // A client of its own: foreign addresses must not get the player's key.
        using var client = new HttpClient { MaxResponseContentBufferSize = LargestPicture, Timeout = Timeout.InfiniteTimeSpan };
        var bytes = await client.GetByteArrayAsync(url, asked.Cancel.Token);
        using var codec = SKCodec.Create(new MemoryStream(bytes)) ?? throw new InvalidDataException("this is no picture");
        if (Math.Max(codec.Info.Width, codec.Info.Height) > LongestSide) throw new InvalidDataException("the picture is too large");
        using var bitmap = SKBitmap.Decode(codec,
            new SKImageInfo(codec.Info.Width, codec.Info.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        bitmap.SetImmutable();
        asked.Picture = SKImage.FromBitmap(bitmap);
    }

    // ---- Nothing in the game calls this.

    /// <summary>A callback for a request whose answer is only to be seen in the log.</summary>
    public static void PostAction(string? str) => App.Log.Info(str ?? "");
}
