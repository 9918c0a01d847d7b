-- What follows a purchase that the gateway has accepted.

-- Only the delivery check lowers the payment wait.
function GameHelper.OnPaySuccess(values)
    host.SdkMgr.Instance:OnPaySuccess(values[0], values[1])
end
