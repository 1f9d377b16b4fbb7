using System.Net;

namespace Shanmen.Game.Tests;

/// <summary>Carries a game's requests to its server, or loses them.</summary>
public sealed class TestNetwork
{
    /// <summary>Requests fail at once.</summary>
    public bool Refuses { get; set; }

    /// <summary>Requests are never answered.</summary>
    public bool Silent { get; set; }

    /// <summary>The server does what this method asks, but its answer doesn't arrive.</summary>
    public string? LosesAnswerTo { get; set; }

    /// <summary>Only requests to this method fail.</summary>
    public string? RefusesOnly { get; set; }

    /// <summary>Changes the answers, given the method and what the server said, as if another server spoke.</summary>
    public Func<string, string, string>? Speaks { get; set; }

    /// <summary>What the server answers meanwhile arrives only after this.</summary>
    public System.Threading.Tasks.Task Delay { get; set; } = System.Threading.Tasks.Task.CompletedTask;

    /// <summary>How many requests were sent.</summary>
    public int Sent { get; private set; }

    public HttpMessageHandler To(HttpMessageHandler server) => new Line(this, server);

    sealed class Line(TestNetwork network, HttpMessageHandler server) : DelegatingHandler(server)
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            network.Sent++;
            if (network.Silent) return new TaskCompletionSource<HttpResponseMessage>().Task;
            var method = request.RequestUri!.Segments[^1];
            if (network.Refuses || network.RefusesOnly == method) return System.Threading.Tasks.Task.FromResult(Failure());
            if (!network.Delay.IsCompleted) return Later(network.Delay, base.SendAsync(request, cancellationToken));
            if (network.Speaks is { } words) return Reword(words, method, base.SendAsync(request, cancellationToken));
            if (network.LosesAnswerTo != method) return base.SendAsync(request, cancellationToken);
            base.SendAsync(request, cancellationToken).GetAwaiter().GetResult().Dispose();
            return System.Threading.Tasks.Task.FromResult(Failure());

            static HttpResponseMessage Failure() => new(HttpStatusCode.BadGateway);
        }

        static async Task<HttpResponseMessage> Later(System.Threading.Tasks.Task arrival, Task<HttpResponseMessage> said)
        {
            await arrival;
            return await said;
        }

        static async Task<HttpResponseMessage> Reword(Func<string, string, string> words, string method, Task<HttpResponseMessage> said)
        {
            var answer = await said;
            answer.Content = new StringContent(words(method, await answer.Content.ReadAsStringAsync()));
            return answer;
        }
    }
}
