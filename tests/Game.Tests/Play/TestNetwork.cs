using System.Net;

namespace Shanmen.Game.Tests;

/// <summary>Carries a game's requests to its server, or loses them.</summary>
public sealed class TestNetwork
{
    /// <summary>Requests fail at once.</summary>
    public bool Refuses { get; set; }

    /// <summary>Requests are never answered.</summary>
    public bool Silent { get; set; }

    /// <summary>How many requests were sent.</summary>
    public int Sent { get; private set; }

    public HttpMessageHandler To(HttpMessageHandler server) => new Line(this, server);

    sealed class Line(TestNetwork network, HttpMessageHandler server) : DelegatingHandler(server)
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            network.Sent++;
            if (network.Silent) return new TaskCompletionSource<HttpResponseMessage>().Task;
            if (network.Refuses) return System.Threading.Tasks.Task.FromResult(new HttpResponseMessage(HttpStatusCode.BadGateway));
            return base.SendAsync(request, cancellationToken);
        }
    }
}
